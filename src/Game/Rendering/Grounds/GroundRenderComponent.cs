using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>
/// Shows the paths of the park on the screen, and is the base of those who show other grounds. Each of them covers one layer of the ground
/// and asks anew what lies on a cell once something there has changed.
/// </summary>
public class GroundRenderComponent : Component
{
    private readonly List<MessageSubscriptionToken> tokens = [];
    private readonly HashSet<Cell> dirty = [];
    private Ground? drawn;
    private bool suspended = true;

    protected GroundMaterialRepository Materials { get; private set; } = null!;
    protected IInstanceManager Instances { get; private set; } = null!;

    protected virtual GroundLayer Layer => GroundLayer.Paving;

    /// <summary>These cells look otherwise from the next frame on.</summary>
    public void SetDirty(IEnumerable<Cell> cells)
    {
        foreach (var cell in cells) dirty.Add(cell);
    }

    /// <summary>All cells are asked anew.</summary>
    public void SetAllGroundsDirty() => drawn = null;

    protected sealed override void OnCreate() => Init();

    protected virtual void Init()
    {
        Materials = ServiceLocator.GetService<GroundMaterialRepository>();
        Instances = ServiceLocator.GetService<IInstanceManager>();
        SubScribeEntities();
        ListenTo<ParkSwitchStartedMessage>(_ => suspended = true);
        ListenTo<ParkSwitchedMessage>(_ => Resume());
        ListenTo<ParkMessage>(_ => Resume());
    }

    protected virtual void SubScribeEntities()
    {
        ListenTo<EntitiesAddedMessage>(message => SetDirty(message.Entities));
        ListenTo<EntitiesRemovedMessage>(message => SetDirty(message.Entities));
        ListenTo<EntityMovedMessage>(message => SetDirty(message.Entity, message.OldOccupiedCells));
        ListenTo<EntityRotatedMessage>(message => SetDirty(message.Entity, message.OldOccupiedCells));
    }

    /// <summary>What covers a cell; none for nothing. Of several tiles, the one that the player is placing is seen.</summary>
    protected virtual GroundKind? MaterialAt(int x, int y)
    {
        GameEntity? seen = null;
        var here = Instances.Current.EntityManager.GetEntitiesAt(Cell.GetCell(x, y));
        for (var i = 0; i < here.Count; i++)
            if (here[i].Renderer.Layer == SilentEntityManager.LAYER_GROUND && seen?.CurrentState != GameEntityState.Placing) seen = here[i];
        return seen?.GetModule<GroundModule>()?.GetDefinitions().FirstOrDefault() is { } definition ? Materials.Find(definition.MaterialId) : null;
    }

    protected void ListenTo<TMessage>(Action<TMessage> handler) where TMessage : class, IMessage =>
        tokens.Add(ServiceLocator.GetService<IMessageBus>().Subscribe(handler));

    protected override void OnUpdate(float seconds)
    {
        if (suspended || World.System<RenderStage>().Ground is not { } ground) return;
        var (left, front) = ((int)ground.Origin.X, (int)ground.Origin.Y);
        if (drawn != ground) LayAll(ground, left, front);
        else
            foreach (var cell in dirty) ground.Lay(Layer, MaterialAt(cell.X, cell.Y), cell.X - left, cell.Y - front);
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
        suspended = false;
        SetAllGroundsDirty();
    }

    private void LayAll(Ground ground, int left, int front)
    {
        for (var y = 0; y < ground.Depth; y++)
        {
            var (start, material) = (0, MaterialAt(left, front + y));
            for (var x = 1; x <= ground.Width; x++)
            {
                var next = x < ground.Width ? MaterialAt(left + x, front + y) : null;
                if (x < ground.Width && next == material) continue;
                ground.Lay(Layer, material, start, y, x - start);
                (start, material) = (x, next);
            }
        }
    }

    private void SetDirty(IEnumerable<GameEntity> entities)
    {
        foreach (var entity in entities) SetDirty(entity, []);
    }

    private void SetDirty(GameEntity entity, IEnumerable<Cell> oldCells)
    {
        if (entity.Renderer.Layer != SilentEntityManager.LAYER_GROUND) return;
        SetDirty(oldCells);
        SetDirty(entity.Spatial.OccupiedCells);
    }
}
