/*
 * Builds the spots from the owner's definition once, when ActionSpots is first read, and keeps the
 * same objects from then on. Renderer events, state changes and Dispose all lead to Register and
 * Unregister, where one flag makes repeated calls do nothing. Owner must be set before any of
 * this.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Agents.Spots;

/// <summary>Gives its thing the spots that its definition lists. They are open while it stands in the park.</summary>
/// <param name="registerToPathManager">Those who walk the paths can find them.</param>
public class WorldActionSpotProviderModule(PathManager pathManager, bool registerToPathManager)
    : IActionSpotProviderModule, IGameEntityModule, IGameEntityStateListener, IRenderListenerModule, IDisposable
{
    private IActionSpot[]? spots;
    private bool registered;

    public virtual GameEntity Owner { get; set; } = null!;

    /// <summary>
    /// An owner without a definition gets an empty list, which is kept as well.
    /// </summary>
    public virtual IReadOnlyList<IActionSpot> ActionSpots =>
        spots ??= [.. Owner.GetModule<GameObjectDefinition>()?.Spots.Select(CreateActionSpot) ?? []];

    public IEnumerable<Cell> SpotCells => ActionSpots.Select(static spot => spot.Cell);

    /// <summary>Its spots are of use only where they lie on a path.</summary>
    public bool ServesPaths => registerToPathManager;

    protected PathManager PathManager => pathManager;

    public virtual void OnRendererInit() => Register();

    public virtual void OnRendererDeInit() => Unregister();

    public virtual void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
    {
        // Leaving Default thus closes the spots and breaks up their queues, and coming back to it
        // opens them again.
        Unregister();
        Register();
    }

    public virtual void OccupyAllActionSpots(bool enabled) => ActionSpots.SetOccupied(enabled);

    public virtual void Dispose()
    {
        Unregister();
        // Empty rather than null, or the next read of ActionSpots would build them anew.
        // Unregister still needs the old ones, so it goes before.
        spots = [];
    }

    protected virtual IActionSpot CreateActionSpot(SpotDefinition definition) => definition.Queue switch
    {
        QueueShape.Line => new OrderedQueuedActionSpot(Owner, definition, pathManager),
        QueueShape.TwoLines => new LimitedOrderedQueuedActionSpot(Owner, definition, pathManager),
        QueueShape.Crowd => new UnorderedQueuedActionSpot(Owner, definition, pathManager),
        _ => new WorldActionSpot(Owner, definition),
    };

    private void Register()
    {
        if (registered || Owner.CurrentState != GameEntityState.Default) return;
        // Set even if the path manager isn't told, because Unregister has queues to break up in
        // that case too.
        registered = true;
        if (!registerToPathManager) return;
        foreach (var spot in ActionSpots) pathManager.RegisterActionSpot(spot);
    }

    private void Unregister()
    {
        if (!registered) return;
        // Cleared before the loop, so a nested call while jobs are being cancelled returns at
        // once.
        registered = false;
        foreach (var spot in ActionSpots)
        {
            pathManager.UnRegisterActionSpot(spot);
            (spot as QueuedActionSpot)?.CancelAllJobs();
        }
    }
}
