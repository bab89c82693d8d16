using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Waste.Pieces;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>Makes a tile a part of the path network. While it is carried about, people walk where it lay.</summary>
public class NavRectEntityModule : IWalkableModule, IGameEntityStateListener, IDisposable
{
    private readonly PathManager pathManager;
    private readonly GameEntity owner;

    public NavRectEntityModule(PathManager pathManager, GameEntity owner)
    {
        (this.pathManager, this.owner) = (pathManager, owner);
        var (cell, bounds) = (owner.Spatial.Cell, owner.Spatial.OccupiedCells.Bounds);
        Rect = new(cell.X, cell.Y, bounds.Width, bounds.Height, strollingArea: true);
        pathManager.AddNavRect(Rect);
    }

    public NavRect Rect { get; }

    public virtual void CollectWaste()
    {
        // A copy, as each piece takes its spots along.
        foreach (var waste in Rect.GetActionSpots().ToArray().OfType<WasteActionSpot>().Select(static spot => spot.DataProvider).Distinct())
            waste.CollectWaste();
    }

    public virtual void Dispose() => pathManager.RemoveNavRect(Rect);

    public virtual void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
    {
        if (oldState != GameEntityState.Placing || newState != GameEntityState.Default) return;
        Rect.MoveTo(owner.Spatial.Cell.X, owner.Spatial.Cell.Y);
        pathManager.NotifyOfPathNetworkChange();
    }
}
