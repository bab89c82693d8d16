/*
 * Creates the entity of an enclosure to be placed and runs the create command once it is
 * constructed. What a stored enclosure remembers is restored right at creation, so that it is
 * placed in its own shape.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Places an enclosure, in the shape and with the floor that it remembers.</summary>
public sealed class EnclosureConstructionControl(
    IProductTemplate product, bool buyItem, IUserProduct? userProduct, bool mayContinuePlacement = false)
    : EntityConstructionControl(product, buyItem, userProduct, mayContinuePlacement)
{
    public override GameEntity CreateEntity()
    {
        var entity = base.CreateEntity();
        // The pattern also skips products without stored info, which keep what the base gave them.
        if (UserProduct?.Info is EnclosureUserProductInfo stored) entity.GetModule<EnclosureDataProvider>()!.Restore(stored);
        return entity;
    }

    public override void Construct(GameEntity entity) =>
        new CreateEnclosureCommand(Product, entity.GetModule<EnclosureDataProvider>()!, UserProduct).Execute();
}
