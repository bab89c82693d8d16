using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.Loading;
using Halvorn.Fennic.Rendering.Materials;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>
/// Shows the entities of one layer of the park that is on the screen. Each gets a scene object on its cells; a subclass says which parts
/// are built there. It hears on the bus what becomes of them.
/// </summary>
public abstract partial class EntityRenderComponent : Component
{
    /// <summary>Seconds of a frame that may go into new entities, so that a park of thousands appears without a halt.</summary>
    private const double Patience = 0.004;

    private readonly Queue<GameEntity> toAdd = [];
    private readonly Dictionary<GameEntity, Visual> visuals = [];
    private readonly List<MessageSubscriptionToken> tokens = [];
    private readonly HashSet<GameEntity> unsettled = [];
    private bool groundChanged;
    private IInstanceManager instances = null!;
    private IGameObjectPool pool = null!;
    private AnimationRepository animations = null!;
    private ResourcePacks packs = null!;
    private Supply<Template> templates = null!;
    private Supply<Material> materials = null!;

    /// <summary>The layer whose entities it shows.</summary>
    protected virtual string LayerName => SilentEntityManager.LAYER_GAME_OBJECT;

    protected ParkType ParkType => instances.Current.ParkManager.ShownType;

    /// <summary>What shows an entity; none until it is built.</summary>
    public SceneObject? GetSceneObjectByEntity(GameEntity entity) => visuals.GetValueOrDefault(entity)?.Root;

    protected sealed override void OnCreate() => Init();

    protected virtual void Init()
    {
        instances = ServiceLocator.GetService<IInstanceManager>();
        pool = ServiceLocator.GetService<IGameObjectPool>();
        animations = ServiceLocator.GetService<AnimationRepository>();
        packs = new ResourcePacks(ServiceLocator.GetService<IResourceManager>());
        var prefabs = ServiceLocator.GetService<PrefabRepository>();
        templates = new Supply<Template>(prefabs, prefabs.RequestPrefab, packs);
        var looks = ServiceLocator.GetService<MaterialRepository>();
        materials = new Supply<Material>(looks, looks.RequestMaterial, packs);

        ListenTo<EntitiesAddedMessage>(message => Add(message.Entities));
        ListenTo<EntityMovedMessage>(OnEntityMoved);
        ListenTo<EntityRotatedMessage>(message => Follow(message.Entity));
        ListenTo<GameEntityMovedMessage>(message => Follow(message.GameEntity));
        ListenTo<GameEntityBuiltMessage>(message => Follow(message.GameEntity));
        ListenTo<EntitiesRemovedMessage>(message => Remove(message.Entities));
        ListenTo<EntityStateChangedMessage>(OnEntityStateChanged);
        ListenTo<EntityDeformedMessage>(message =>
        {
            // One that is turned may have got another anchor with that.
            if (message.Entity.HasModule<EnclosureDataProvider>()) Follow(message.Entity);
            else Rebuild(message.Entity);
        });
        ListenTo<ResourceMessage>(message =>
        {
            if (message.Sender == prefabs) templates.Deliver(message.ResourceName);
            if (message.Sender == looks) materials.Deliver(message.ResourceName);
        });
        ListenTo<ParkSwitchingMessage>(_ => Clear());
        ListenTo<ParkMessage>(_ => groundChanged = true);
        ListenTo<TerrainChangedMessage>(message => Unsettle(message.Cells.Bounds));
        ListenTo<ParkSwitchedMessage>(message => Add(message.New.EntityManager.GetEntitiesOfRendererLayer(LayerName)));
        ListenTo<DeInitializeApplicationMessage>(_ => OnDeInitializeApp());
    }

    protected virtual void OnDeInitializeApp()
    {
        Clear();
        templates.Clear();
        materials.Clear();
        packs.Clear();
    }

    protected override void OnUpdate(float seconds)
    {
        packs.Update(World.Clock.RealTime);
        if (groundChanged || unsettled.Count > 0) SettleAll();
        var slice = new TimeSlice(World.Clock, Patience);
        while (toAdd.TryDequeue(out var entity))
        {
            if (!entity.Disposed && entity.EntityManager == instances.Current.EntityManager) Build(entity);
            if (slice.IsOver) break;
        }
    }

    protected override void OnDestroy()
    {
        foreach (var token in tokens) token.Dispose();
    }

    protected void ListenTo<TMessage>(Action<TMessage> handler) where TMessage : class, IMessage =>
        tokens.Add(ServiceLocator.GetService<IMessageBus>().Subscribe(handler));

    /// <summary>Builds the parts of an entity below its object.</summary>
    protected abstract void RecreateVisuals(SceneObject root, GameEntity entity);

    /// <summary>What ties the object of an entity to it.</summary>
    protected virtual GameEntityComponent CreateEntityComponent(GameEntity entity) => new() { GameEntity = entity };

    /// <summary>Adds to the object of an entity once, after its first parts.</summary>
    protected virtual void AddGameEntityComponents(GameEntity entity, SceneObject root) { }

    /// <summary>Puts the object of an entity where that is.</summary>
    /// <param name="ignoreOffset">It keeps its height.</param>
    protected virtual void UpdateTransformOfEntity(GameEntity entity, SceneObject root, bool ignoreOffset)
    {
        var (spatial, place) = (entity.Spatial, root.Transform);
        var position = new Vector3(spatial.Cell.X, ignoreOffset ? place.LocalPosition.Y : ParkHeights.Of(entity), spatial.Cell.Y);
        if (place.LocalPosition != position) place.LocalPosition = position;
        place.LocalScale = new Vector3(spatial.Scale);
        place.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, spatial.Rotation * MathF.PI / 180);
        AdjustOffsets(root, entity);
    }

    /// <summary>What swims or flies begins at a height of its own.</summary>
    protected virtual void ValidatePosition(GameEntity entity, SceneObject root)
    {
        if (root.FindBelow<IRestrictedHeight>() is { IsRestricted: true } figure)
            root.Transform.LocalPosition = root.Transform.LocalPosition with { Y = figure.StartHeight };
    }

    /// <summary>Whether a part is seen in this kind of park.</summary>
    protected bool ValidateParkType(GameObjectComponentRef part) =>
        part.excludeFrom?.Contains(ParkType) != true && (part.includeIn is null or [] || part.includeIn.Contains(ParkType));

    private void Add(IEnumerable<GameEntity> entities)
    {
        foreach (var entity in entities)
            if (entity.Renderer.Layer == LayerName) toAdd.Enqueue(entity);
    }

    private void Build(GameEntity entity)
    {
        if (visuals.ContainsKey(entity)) return;
        var root = Object.Create(entity.Renderer.SpriteName);
        root.Add(CreateEntityComponent(entity));
        visuals[entity] = new Visual(root);
        UpdateTransformOfEntity(entity, root, ignoreOffset: false);
        RecreateVisuals(root, entity);
        ValidatePosition(entity, root);
        AddGameEntityComponents(entity, root);
    }

    /// <summary>A bank reaches into the cells beside the water.</summary>
    private void Unsettle(Rectangle2D changed)
    {
        for (var x = changed.X - 1; x <= changed.X2; x++)
        for (var y = changed.Y - 1; y <= changed.Y2; y++)
            unsettled.UnionWith(instances.Current.EntityManager.GetEntitiesAt(Cell.GetCell(x, y)));
    }

    /// <summary>Some of them were there before the ground that they stand on.</summary>
    private void SettleAll()
    {
        if (groundChanged) unsettled.UnionWith(visuals.Keys);
        groundChanged = false;
        foreach (var entity in unsettled)
        {
            if (!visuals.TryGetValue(entity, out var visual)) continue;

            // Those who walk about see to it themselves.
            if (LayerName == SilentEntityManager.LAYER_GAME_OBJECT) Level(entity, visual.Root.Transform);
            foreach (var instance in visual.Instances) Settle(instance, entity);
        }
        unsettled.Clear();

        static void Level(GameEntity entity, Transform place)
        {
            if (ParkHeights.Of(entity) is var height && height != place.LocalPosition.Y)
                place.LocalPosition = place.LocalPosition with { Y = height };
        }
    }

    private void Place(GameEntity entity, Visual visual, bool ignoreOffset)
    {
        UpdateTransformOfEntity(entity, visual.Root, ignoreOffset);
        if (!ignoreOffset) ValidatePosition(entity, visual.Root);
        foreach (var instance in visual.Instances) Settle(instance, entity);
    }

    /// <summary>What is strewn about stays where it fell.</summary>
    private static void AdjustOffsets(SceneObject part, GameEntity entity)
    {
        foreach (var offset in part.FindAllBelow<GameObjectOffset>())
            if (offset is not ScatterObjectOffset) offset.AdjustOffset(entity.Spatial, 0);
    }

    /// <summary>Only what the player is placing is moved about.</summary>
    private void OnEntityMoved(EntityMovedMessage message)
    {
        var entity = message.Entity;
        if (!instances.IsOwn || entity.CurrentState != GameEntityState.Placing) return;
        if (visuals.TryGetValue(entity, out var visual)) Place(entity, visual, ignoreOffset: !entity.HasModule<IUses3DTerrain>());
    }

    /// <summary>It was turned, or has been set down.</summary>
    private void Follow(GameEntity entity)
    {
        if (!visuals.TryGetValue(entity, out var visual)) return;
        Place(entity, visual, ignoreOffset: false);
        // Fences are built for their cells. While they are only carried, they go along as they are.
        if (entity.HasModule<EnclosureDataProvider>()) Rebuild(entity);
    }

    /// <summary>It keeps its old look until the new one is pressed.</summary>
    private void OnEntityStateChanged(EntityStateChangedMessage message)
    {
        var (entity, models) = (message.Entity, World.System<ModelStore>());
        if (!instances.IsOwn || !visuals.ContainsKey(entity)) return;
        var parts = entity.GetModule<GameObjectDefinition>()?.Components
            .Where(part => part.state == entity.Renderer.State && ValidateParkType(part) && models.HasThing(part.skin)) ?? [];
        Task.WhenAll(parts.Select(part => models.LoadThing(part.skin))).WhenPressed(World, _ => Rebuild(entity));
    }

    private void Rebuild(GameEntity entity)
    {
        if (!visuals.TryGetValue(entity, out var visual)) return;
        RemoveParts(entity, visual);
        RecreateVisuals(visual.Root, entity);
    }

    private void Remove(IEnumerable<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            if (!visuals.Remove(entity, out var visual)) continue;
            RemoveParts(entity, visual);
            visual.Root.Destroy();
        }
    }

    private void RemoveParts(GameEntity entity, Visual visual)
    {
        foreach (var listener in entity.GetModules<IRenderListenerModule>()) listener.OnRendererDeInit();
        visual.Build++;
        foreach (var instance in visual.Instances) Release(instance);
        visual.Instances.Clear();
        foreach (var part in visual.Root.Children.ToArray()) part.Destroy();
        if (entity.Renderer is MeshRenderModule look) look.TemplateInstance = null;
    }

    private void Clear()
    {
        toAdd.Clear();
        Remove(visuals.Keys.ToArray());
    }

    /// <summary>What stands in the scene for an entity.</summary>
    private sealed class Visual(SceneObject root)
    {
        public SceneObject Root => root;

        /// <summary>Those of its parts that come out of the pool.</summary>
        public List<SceneObject> Instances { get; } = [];

        /// <summary>How often its parts were replaced. What was ordered for earlier ones is no longer needed.</summary>
        public int Build { get; set; }
    }
}
