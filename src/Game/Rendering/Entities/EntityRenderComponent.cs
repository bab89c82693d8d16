using System.Diagnostics;
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Loading;
using Halvorn.Fennic.Rendering.Materials;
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
    private bool groundChanged;
    private IInstanceManager instances = null!;
    private IGameObjectPool pool = null!;
    private AnimationRepository animations = null!;
    private ResourcePacks packs = null!;
    private Supply<Template> templates = null!;
    private Supply<Material> materials = null!;

    /// <summary>The layer whose entities it shows.</summary>
    protected virtual string LayerName => SilentEntityManager.LAYER_GAME_OBJECT;

    protected ParkType ParkType => instances.Current.ParkManager.ParkData?.ParkType ?? instances.Current.ParkManager.ParkTemplate.Type;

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
        ListenTo<EntityRotatedMessage>(message => OnEntityRotated(message.Entity));
        ListenTo<EntitiesRemovedMessage>(message => Remove(message.Entities));
        ListenTo<EntityStateChangedMessage>(OnEntityStateChanged);
        ListenTo<EntityDeformedMessage>(message => Rebuild(message.Entity));
        ListenTo<ResourceMessage>(message =>
        {
            if (message.Sender == prefabs) templates.Deliver(message.ResourceName);
            if (message.Sender == looks) materials.Deliver(message.ResourceName);
        });
        ListenTo<ParkSwitchingMessage>(_ => Clear());
        ListenTo<ParkMessage>(_ => groundChanged = true);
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
        if (groundChanged) SettleAll();
        var start = Stopwatch.GetTimestamp();
        while (toAdd.TryDequeue(out var entity))
        {
            if (!entity.Disposed && entity.EntityManager == instances.Current.EntityManager) Build(entity);
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > Patience) break;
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
        root.Add(new GameEntityComponent { GameEntity = entity });
        var visual = visuals[entity] = new Visual(root);
        Place(entity, visual);
        RecreateVisuals(root, entity);
    }

    /// <summary>Some of them were there before the ground.</summary>
    private void SettleAll()
    {
        groundChanged = false;
        foreach (var visual in visuals.Values)
        foreach (var instance in visual.Instances)
            Settle(instance);
    }

    private void Place(GameEntity entity, Visual visual)
    {
        var (spatial, place) = (entity.Spatial, visual.Root.Transform);
        var position = new Vector3(spatial.Cell.X, 0, spatial.Cell.Y);
        if (place.LocalPosition != position) place.LocalPosition = position;
        place.LocalScale = new Vector3(spatial.Scale);
        place.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, spatial.Rotation * MathF.PI / 180);
        foreach (var offset in visual.Root.FindAllBelow<GameObjectOffset>()) offset.AdjustOffset(spatial, 0);
        foreach (var instance in visual.Instances) Settle(instance);
    }

    /// <summary>Only what the player is placing is moved about.</summary>
    private void OnEntityMoved(EntityMovedMessage message)
    {
        if (instances.IsOwn && message.Entity.CurrentState == GameEntityState.Placing) OnEntityRotated(message.Entity);
    }

    private void OnEntityRotated(GameEntity entity)
    {
        if (!visuals.TryGetValue(entity, out var visual)) return;
        Place(entity, visual);
        // Fences stand on the cells themselves.
        if (entity.HasModule<EnclosureDataProvider>()) Rebuild(entity);
    }

    private void OnEntityStateChanged(EntityStateChangedMessage message)
    {
        if (instances.IsOwn) Rebuild(message.Entity);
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
