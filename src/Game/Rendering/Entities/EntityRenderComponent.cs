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
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Animation.Events;
using Halvorn.Fennic.Rendering.Attachments;
using Halvorn.Fennic.Rendering.Loading;
using Halvorn.Fennic.Rendering.Materials;
using Halvorn.Fennic.Rendering.VisualStates;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>
/// Shows the entities of one layer of the park that is on the screen. Each gets a scene object on its cells; a subclass says which parts are
/// built there. It hears on the bus what becomes of them.
/// </summary>
public abstract class EntityRenderComponent : Component
{
    /// <summary>Seconds of a frame that may go into new entities, so that a park of thousands appears without a halt.</summary>
    private const double Patience = 0.004;

    private readonly Queue<GameEntity> toAdd = [];
    private readonly Dictionary<GameEntity, Visual> visuals = [];
    private readonly List<MessageSubscriptionToken> tokens = [];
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

    /// <summary>Makes a new instance what this entity needs.</summary>
    protected virtual void CustomizeTemplate(SceneObject instance, GameEntity entity, GameObjectComponentRef part)
    {
        if (entity.GetModule<ISkinVariantNameProvider>() is { } skin) Dress(instance, entity, part, skin);
        if (instance.Find<AutoAnimationController>() is not { } controller) return;
        entity.GetModule<AnimationModule>()?.Controller = controller;
        controller.Initialize(
            instance.FindBelow<IAnimationPlayer>()!, animations.GetAnimationResourceProvider(part.animationBundleId ?? part.skin.Split('.')[0]),
            new AnimationFilter());
        instance.Find<AnimationEventHandler>()?.Entity = entity;
        entity.GetModule<AttachmentModule>()?.InitAttachmentContollers(instance.FindAllBelow<AttachmentController>());
    }

    /// <summary>Puts an instance of a template below an object, now or when its pack has been loaded.</summary>
    protected void TryToApplyTemplate(SceneObject place, string templateName, GameObjectComponentRef part, GameEntity entity)
    {
        var visual = visuals.GetValueOrDefault(entity);
        var build = visual?.Build;
        templates.Get(templateName, part.resourcePack, template =>
        {
            // Meanwhile it may have left or been built otherwise.
            if (place.Exists() && visual?.Build == build) ApplyTemplate(place, templateName, template, part, entity, visual);
        });
    }

    /// <summary>Whether a part is seen in this kind of park.</summary>
    protected bool ValidateParkType(GameObjectComponentRef part) =>
        part.excludeFrom?.Contains(ParkType) != true && (part.includeIn is null or [] || part.includeIn.Contains(ParkType));

    /// <summary>
    /// Figures know their rare colours themselves. On other models, the parts that are tagged for it get the material of the variant.
    /// </summary>
    private void Dress(SceneObject instance, GameEntity entity, GameObjectComponentRef part, ISkinVariantNameProvider skin)
    {
        if (instance.Find<Figure>() is { } figure) figure.Variant = skin.VariantId;
        else if (!string.IsNullOrEmpty(part.dynamicVariant))
            foreach (var model in Tagged("dynamicMaterialVariantTarget")) Order($"{model.Material.Name}_{part.dynamicVariant}", model);
        else if (skin.VariantId is { } variant)
            foreach (var model in Tagged("materialVariantTarget"))
                Order(variant + (entity.Renderer as MeshRenderModule)?.CurrentState?.variantSuffix, model);

        IEnumerable<ModelRenderer> Tagged(string tag) => instance.FindAllBelow<ModelRenderer>().Where(model => model.Object.Tag == tag);

        void Order(string material, ModelRenderer model)
        {
            var (visual, build) = (visuals.GetValueOrDefault(entity), visuals.GetValueOrDefault(entity)?.Build);
            materials.Get(material, skin.ResourcePackName, found =>
            {
                if (model.Exists() && visual?.Build == build) model.Material = found;
            });
        }
    }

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
        visuals.Add(entity, new Visual(root));
        Place(entity, root);
        RecreateVisuals(root, entity);
    }

    private void Place(GameEntity entity, SceneObject root)
    {
        var (spatial, place) = (entity.Spatial, root.Transform);
        var position = new Vector3(spatial.Cell.X, 0, spatial.Cell.Y);
        if (place.LocalPosition != position) place.LocalPosition = position;
        place.LocalScale = new Vector3(spatial.Scale);
        place.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, spatial.Rotation * MathF.PI / 180);
        foreach (var offset in root.FindAllBelow<GameObjectOffset>()) offset.AdjustOffset(spatial, 0);
    }

    private void ApplyTemplate(
        SceneObject place, string name, Template template, GameObjectComponentRef part, GameEntity entity, Visual? visual)
    {
        var instance = pool.GetPrefabInstance(name, template);
        instance.MoveTo(place, keepPlace: false);
        (instance.Transform.LocalPosition, instance.Transform.LocalRotation, instance.Transform.LocalScale) =
            (Vector3.Zero, Quaternion.Identity, Vector3.One);
        visual?.Instances.Add(instance);
        CustomizeTemplate(instance, entity, part);
        if (!part.ignorePrefabInstance && entity.Renderer is MeshRenderModule look) look.TemplateInstance = instance;
        instance.Find<VisualGameEntityBinding>()?.Bind(entity);
        foreach (var offset in instance.FindAllBelow<GameObjectOffset>()) offset.AdjustOffset(entity.Spatial, 0);
        foreach (var listener in entity.GetModules<IRenderListenerModule>()) listener.OnRendererInit();
    }

    /// <summary>Only what the player is placing is moved about.</summary>
    private void OnEntityMoved(EntityMovedMessage message)
    {
        if (instances.IsOwn && message.Entity.CurrentState == GameEntityState.Placing) OnEntityRotated(message.Entity);
    }

    private void OnEntityRotated(GameEntity entity)
    {
        if (!visuals.TryGetValue(entity, out var visual)) return;
        Place(entity, visual.Root);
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

    /// <summary>Puts it back as it was made. Figures have moods and habits, and nobody takes them over.</summary>
    private void Release(SceneObject instance)
    {
        instance.Find<VisualGameEntityBinding>()?.ClearEntity();
        if (instance.Find<AutoAnimationController>() is not null)
        {
            instance.Destroy();
            return;
        }
        instance.CancelTweens();
        foreach (var model in instance.FindAllBelow<Model>(hidden: true)) model.Restore();
        pool.ReturnPrefabInstanceToPool(instance);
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
