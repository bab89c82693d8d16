/*
 * Lays tiles in a row, and lets the next tile know whether the last one replaced an old one.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Grounds;

/// <summary>Lays the tiles of a path, one after another.</summary>
public sealed class GroundConstructionControl(IProductTemplate product, bool buyItem, IUserProduct? userProduct)
    : EntityConstructionControl(product, buyItem, userProduct, mayContinuePlacement: true)
{
    private bool repaves;

    public override GameEntity CreateEntity()
    {
        var tile = base.CreateEntity();
        tile.GetModule<GroundPlacableModule>()!.Repaves = repaves;
        return tile;
    }

    public override void Construct(GameEntity entity)
    {
        var tile = entity.GetModule<GroundDataProvider>()!;
        // Has to be known before the next CreateEntity: a row that began on an old path may go on
        // over it, one that began beside it may not.
        repaves = tile.RemoveTileBelow();
        new CreateGroundCommand(Product, tile, UserProduct).Execute();
    }
}
