/*
 * Keeps a drawing of the park up to date cell by cell. Messages about entities mark cells as
 * dirty, and OnUpdate has the derived class draw those, or everything if the ground is another one
 * or SetAllGroundsDirty was called. Nothing is drawn from the start of a park switch until Resume.
 * Derived classes say which entities matter through Concerns and how cells are drawn through Draw
 * and DrawAll.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>Shows something of the park cell by cell, and asks anew what is on a cell once something there has changed.</summary>
public abstract class ParkCellsComponent : Component
{
    private readonly List<MessageSubscriptionToken> tokens = [];
    /// <summary>
    /// A set, so a cell that is marked several times between two drawings is drawn once.
    /// </summary>
    private readonly HashSet<Cell> dirty = [];
    /// <summary>
    /// The ground that was last drawn in full; null forces DrawAll at the next drawing.
    /// </summary>
    private Ground? drawn;
    private bool suspended = true;

    protected IInstanceManager Instances { get; private set; } = null!;

    protected ParkType ParkType => Instances.Current.ParkManager.ShownType;

    /// <summary>These cells look otherwise from the next frame on.</summary>
    public void SetDirty(IEnumerable<Cell> cells)
    {
        foreach (var cell in cells) dirty.Add(cell);
    }

    /// <summary>All cells are asked anew.</summary>
    public void SetAllGroundsDirty() => drawn = null;

    /// <summary>
    /// Sealed, so derived classes set themselves up in Init and have to call the base there, or no
    /// entity messages arrive and drawing stays suspended.
    /// </summary>
    protected sealed override void OnCreate() => Init();

    protected virtual void Init()
    {
        Instances = ServiceLocator.GetService<IInstanceManager>();
        SubScribeEntities();
        ListenTo<ParkSwitchStartedMessage>(_ => suspended = true);
        ListenTo<DeInitializeApplicationMessage>(_ => suspended = true);
        ListenTo<ParkSwitchedMessage>(_ => Resume());
        ListenTo<ParkMessage>(_ => Resume());
    }

    protected virtual void SubScribeEntities()
    {
        ListenTo<EntitiesAddedMessage>(message => SetDirty(message.Entities));
        ListenTo<EntitiesRemovedMessage>(message => SetDirty(message.Entities));
        ListenTo<EntityMovedMessage>(message => SetDirty(message.Entity, message.OldOccupiedCells));
        ListenTo<EntityRotatedMessage>(message => SetDirty(message.Entity, message.OldOccupiedCells));
        ListenTo<EntityDeformedMessage>(message => SetDirty(message.Entity, message.OldOccupiedCells));
    }

    /// <summary>
    /// The token is kept for OnDestroy, which ends the subscription. This uses nothing that Init
    /// sets, so derived classes may call it before base.Init.
    /// </summary>
    protected void ListenTo<TMessage>(Action<TMessage> handler) where TMessage : class, IMessage =>
        tokens.Add(ServiceLocator.GetService<IMessageBus>().Subscribe(handler));

    /// <summary>Whether it matters where an entity is.</summary>
    protected abstract bool Concerns(GameEntity entity);

    /// <summary>Of those on a cell that matter, the one that the player is placing, or else the last.</summary>
    protected GameEntity? SeenAt(Cell cell)
    {
        GameEntity? seen = null;
        var here = Instances.Current.EntityManager.GetEntitiesAt(cell);
        for (var i = 0; i < here.Count; i++)
            if (Concerns(here[i]) && seen?.CurrentState != GameEntityState.Placing) seen = here[i];
        return seen;
    }

    protected abstract void DrawAll(Ground ground);

    protected abstract void Draw(Ground ground, Cell cell);

    protected override void OnUpdate(float seconds)
    {
        // Cells that are marked while this returns early stay in the set until there is a drawing.
        if (suspended || World.System<RenderStage>().Ground is not { } ground) return;
        // A full drawing covers the dirty cells as well, so they are cleared below in both cases.
        if (drawn != ground) DrawAll(ground);
        else
            foreach (var cell in dirty) Draw(ground, cell);
        drawn = ground;
        dirty.Clear();
    }

    protected override void OnDestroy()
    {
        foreach (var token in tokens) token.Dispose();
    }

    /// <summary>Another park is there.</summary>
    protected virtual void Resume()
    {
        // The ground object may be the same as before the switch, so the comparison in OnUpdate
        // alone wouldn't be enough to show the new park.
        suspended = false;
        SetAllGroundsDirty();
    }

    private void SetDirty(IEnumerable<GameEntity> entities)
    {
        foreach (var entity in entities) SetDirty(entity, []);
    }

    protected void SetDirty(GameEntity entity, IEnumerable<Cell> oldCells)
    {
        // Both the cells it has left and those it covers now are marked, or its picture would stay
        // behind at the old place.
        if (!Concerns(entity)) return;
        SetDirty(oldCells);
        SetDirty(entity.Spatial.OccupiedCells);
    }
}
