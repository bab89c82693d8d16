/*
 * Keeps one spot for each cell bordering its owner and registers them with the path manager, so
 * that agents can be led there. Entering the Default state calls Refresh, which drops the old
 * spots and has the subclass create new ones. They stay registered through other states until the
 * next Refresh or Dispose.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Paths;

namespace Halvorn.Fennic.Agents.Spots;

/// <summary>Makes a spot of each cell beside its thing, anew whenever that is set down.</summary>
public abstract class ActionSpotProviderModule(PathManager pathManager)
    : IActionSpotProviderModule, IGameEntityModule, IGameEntityStateListener, IDisposable
{
    private readonly List<IActionSpot> actionSpots = [];

    public virtual GameEntity Owner { get; set; } = null!;
    public virtual IReadOnlyList<IActionSpot> ActionSpots => actionSpots;
    /// <summary>
    /// Worked out from the owner's present cells at each call, so while it is being moved these can
    /// differ from the cells of ActionSpots.
    /// </summary>
    public IEnumerable<Cell> SpotCells => Owner.Spatial.OccupiedCells.GetBorderingCells(DistanceToBorder);

    protected PathManager PathManager => pathManager;

    /// <summary>At 1, the spots touch the thing.</summary>
    protected virtual int DistanceToBorder => 1;

    public virtual void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
    {
        if (newState == GameEntityState.Default) Refresh();
    }

    /// <summary>The thing has other cells now.</summary>
    public void Refresh()
    {
        // Must come first: once the list is refilled, the old spots could no longer be
        // unregistered.
        RemoveSpots();
        foreach (var cell in SpotCells)
        {
            var spot = CreateActionSpot(cell);
            pathManager.RegisterActionSpot(spot);
            actionSpots.Add(spot);
        }
    }

    public virtual void OccupyAllActionSpots(bool enabled) => actionSpots.SetOccupied(enabled);

    public virtual void Dispose() => RemoveSpots();

    protected abstract IActionSpot CreateActionSpot(Cell cell);

    private void RemoveSpots()
    {
        foreach (var spot in actionSpots) pathManager.UnRegisterActionSpot(spot);
        actionSpots.Clear();
    }
}
