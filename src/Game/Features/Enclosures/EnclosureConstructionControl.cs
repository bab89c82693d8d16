using Halvorn.Core.Entities;
using Halvorn.Engine.Device;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Places an enclosure.</summary>
public sealed class EnclosureConstructionControl(
    IProductTemplate product, bool buyItem, IUserProduct? userProduct, bool mayContinuePlacement = false)
    : EntityConstructionControl(product, buyItem, userProduct, mayContinuePlacement)
{
    public override void Construct(GameEntity entity) =>
        new CreateEnclosureCommand(Product, entity.GetModule<EnclosureDataProvider>()!, UserProduct).Execute();
}
