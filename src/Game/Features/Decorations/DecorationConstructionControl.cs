/*
 * Runs a CreateDecorationCommand at once for the entity that was placed, with the control's
 * product and stock item; the entity must already carry its DecorationDataProvider, as the lookup
 * does not check for null.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>Places decorations, one after another.</summary>
public sealed class DecorationConstructionControl(IProductTemplate product, bool buyItem, IUserProduct? userProduct)
    : EntityConstructionControl(product, buyItem, userProduct, mayContinuePlacement: true)
{
    public override void Construct(GameEntity entity) =>
        new CreateDecorationCommand(Product, entity.GetModule<DecorationDataProvider>()!, UserProduct).Execute();
}
