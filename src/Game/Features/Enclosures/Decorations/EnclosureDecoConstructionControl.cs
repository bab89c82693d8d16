/*
 * Starts the placing of enclosure decorations with continued placement allowed, and runs a create
 * command for each one constructed.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>Places decorations in enclosures, one after the other.</summary>
public sealed class EnclosureDecoConstructionControl(IProductTemplate product, bool buyItem, IUserProduct? userProduct)
    : EntityConstructionControl(product, buyItem, userProduct, mayContinuePlacement: true)
{
    /// <summary>
    /// Needs an entity that stands over a valid container, since the command gets its enclosure
    /// from there.
    /// </summary>
    public override void Construct(GameEntity entity) => new CreateEnclosureDecoCommand(
        Product, entity.GetModule<EnclosureDecoDataProvider>()!, entity.GetModule<EnclosureDecoPlacableModule>()!.GetValidContainer()!,
        UserProduct).Execute();
}
