using Halvorn.Core.Messages;
using Halvorn.Fennic.Input.Placing.Overlays;

namespace Halvorn.Fennic.Features.Grounds.Removal;

/// <summary>The red tiles that the player wants to take up. They stay while he changes between clicking and sweeping.</summary>
public sealed class TileSelection(IMessageBus bus)
{
    private readonly HashSet<GroundDataProvider> tiles = [];

    public IReadOnlyCollection<GroundDataProvider> Tiles => tiles;

    public void Toggle(GroundDataProvider tile)
    {
        var cells = tile.Owner.Spatial.OccupiedCells;
        if (tiles.Remove(tile)) bus.Publish(new HideInvalidCellsMessage(this, cells));
        else if (tile.OnOwnLand && tiles.Add(tile)) bus.Publish(new ShowInvalidCellsMessage(this, cells, hideOld: false));
    }

    public void Show() =>
        bus.Publish(new ShowInvalidCellsMessage(this, tiles.SelectMany(static tile => tile.Owner.Spatial.OccupiedCells), hideOld: true));

    public void Hide() => bus.Publish(new ShowInvalidCellsMessage(this, [], hideOld: true));
}
