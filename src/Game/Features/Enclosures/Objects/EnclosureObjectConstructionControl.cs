/*
 * Turns a finished placement into a CreateEnclosureObjectCommand for the enclosure under the
 * object.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Places one trough, toy, bath or shelter in an enclosure.</summary>
public class EnclosureObjectConstructionControl(IProductTemplate product, bool buyItem, IUserProduct? userProduct)
    : EntityConstructionControl(product, buyItem, userProduct, mayContinuePlacement: false)
{
    /// <summary>
    /// Needs an entity with both modules and a position with a valid container, since the command
    /// reads the enclosure's modules as soon as it is made.
    /// </summary>
    public override void Construct(GameEntity entity) => new CreateEnclosureObjectCommand(
        Product, entity.GetModule<EnclosureObjectDataProvider>()!, entity.GetModule<EnclosureObjectPlacableModule>()!.GetValidContainer()!,
        UserProduct).Execute();
}
