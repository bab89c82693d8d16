/*
 * Sets up an empty park from inline manifests, in which tests place entities and look at the
 * models that the renderer makes of them. The stage itself plays the instance manager, the park
 * manager, the resource loader and the handler of the resource type "test", so a request for the
 * pack ends in its own LoadResource and Handle. A test calls Make or Add, lets frames pass with
 * Wait and reads Seen. The services go into the static ServiceLocator, so one stage has to be
 * disposed of before the next is built.
 */
using System.Text;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Core.Service;
using Halvorn.Core.Spatial;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Features.Enclosures.Fences;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Factories;
using Halvorn.Fennic.Rendering.Materials;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Tests.Game.Rendering;

/// <summary>An empty park, and all that it takes to see what is put there. Every pack has every template: one object.</summary>
internal sealed class ParkStage : IDisposable, IInstanceManager, IParkManager, IResourceLoader, IResourceTypeHandler
{
    /// <summary>
    /// The world's clock reads this time, which starts at the epoch and moves in Wait alone. That
    /// keeps the seconds in Asked the same from run to run.
    /// </summary>
    private readonly DrivenTime time = new(DateTimeOffset.UnixEpoch);
    private readonly ServiceManager services = new();
    private readonly ResourceManager resources = new();
    private readonly ManifestLoader manifests = new(new XmlGraphSerializerFactory());

    public ParkStage(ParkType type = ParkType.Main)
    {
        Classes.Add(typeof(FennicGame).Assembly);
        World = new World(new Clock(time));
        EntityManager = new EntityManager(Bus);
        ParkTemplate = new VOParkTemplate { Type = type };
        // Own is given the entity manager and this stage while the stage is still being built, so
        // EntityManager and ParkTemplate are set before it. Bus exists already, because property
        // initialisers run ahead of the constructor's body.
        Own = new Instance(InstanceType.Own, EntityManager, this, Bus);

        services.RegisterInstance<IMessageBus>(null, Bus);
        services.RegisterInstance<IInstanceManager>(null, this);
        services.RegisterInstance<IResourceManager>(null, resources);
        services.RegisterSingleton<PrefabRepository, PrefabRepository>();
        services.RegisterSingleton<MaterialRepository, MaterialRepository>();
        services.RegisterSingleton<IGameObjectPool, GameObjectPool>();
        services.RegisterSingleton<AnimationRepository, AnimationRepository>();
        services.RegisterSingleton<FenceDefinitionsRepository, FenceDefinitionsRepository>();
        services.RegisterSingleton<ScatterObjectDefinitionsRepository, ScatterObjectDefinitionsRepository>();
        // Comes after the registrations and before the renderer is made, so that a lookup through
        // the locator finds the full set.
        ServiceLocator.Instance = services;

        // The manifest loaded below names "test" as loader and as type, so both have to be known
        // by then. The names given to AddLoader are the sections that Load can read.
        resources.AddResourceLoader("test", this);
        resources.AddResourceTypeHandler("test", this);
        manifests.AddLoader("resources", resources);
        manifests.AddLoader("fenceparts", services.GetService<FenceDefinitionsRepository>());
        manifests.AddLoader("scatterobjects", services.GetService<ScatterObjectDefinitionsRepository>());
        Load("""<resources><resource name="pack" loader="test" type="test"/></resources>""");
        Renderer = World.Create("things").Add<ParkRenderComponent>();
    }

    public World World { get; }
    public MessageBus Bus { get; } = new();
    public ParkRenderComponent Renderer { get; }

    /// <summary>In place of the plain template.</summary>
    public Dictionary<string, string> Templates { get; } = [];

    /// <summary>When packs were asked for, in seconds.</summary>
    public List<double> Asked { get; } = [];

    /// <summary>Packs can't be loaded.</summary>
    public bool Offline { get; set; }

    public Instance Own { get; }
    public Instance Current => Own;
    public Instance? Friend => null;
    public IEnumerable<Instance> Instances => [Own];
    public bool IsOwn => true;
    public bool Switching => false;

    public VOPark? ParkData => null;
    public bool IsInitialized => true;
    public IEntityManager EntityManager { get; }
    public IParkTemplate ParkTemplate { get; }

    /// <summary>Reads a section of a manifest.</summary>
    public void Load(string section) => manifests.LoadManifest($"<manifest>{section}</manifest>");

    /// <summary>Makes an entity that is not in the park yet.</summary>
    /// <param name="parts">Its "component" elements. They are in the pack "pack" unless they say otherwise.</param>
    public GameEntity Make(string parts, CellSet cells, int x = 0, int y = 0, float rotation = 0)
    {
        parts = parts.Replace("<component ", "<component resourcepack=\"pack\" ");
        var definition = GameObjectReader.Read(
            new XmlGraphSerializerFactory().CreateSerializer("gameobject", $"<gameobject>{parts}</gameobject>"));
        var look = new MeshRenderModule(Bus) { SpriteName = "thing", Layer = SilentEntityManager.LAYER_GAME_OBJECT };
        foreach (var part in definition.Components) look.AddStateInfo(part);
        // The look was filled from the same definition that is added as a module here. The entity
        // manager hears nothing of the entity, so the caller decides when it enters the park.
        var entity = new GameEntity { Renderer = look };
        entity.Spatial = new SpatialModule(entity);
        entity.Spatial.Init(x, y, cells);
        entity.Spatial.Rotation = rotation;
        entity.AddModule(definition);
        entity.AddModule(new SpatialStatePublisherModule(Bus));
        entity.CurrentState = GameEntityState.Default;
        return entity;
    }

    /// <summary>
    /// Puts the entity into the park and lets the default half second pass, which is five frames in
    /// which the routine that loads the pack can go on.
    /// </summary>
    public GameEntity Add(string parts, CellSet? cells = null, int x = 0, int y = 0, float rotation = 0)
    {
        var entity = Make(parts, cells ?? new(0, 0, 1, 1), x, y, rotation);
        EntityManager.AddEntity(entity);
        Wait();
        return entity;
    }

    /// <summary>The names of the models that are seen of an entity.</summary>
    public IEnumerable<string> Seen(GameEntity entity) =>
        Renderer.GetSceneObjectByEntity(entity)?.FindAllBelow<Model>().Select(static model => model.Object.Name) ?? [];

    /// <summary>
    /// Time passes in steps of 0.1 seconds and the number of frames is rounded: 0.5 makes five,
    /// 0.04 makes none. Within a frame the time moves first and the clock follows it; then come
    /// starts, updates, routines and late updates, and clearing away is last.
    /// </summary>
    public void Wait(double seconds = 0.5)
    {
        for (var frames = Math.Round(seconds * 10); frames > 0; frames--)
        {
            time.Advance(0.1);
            World.Clock.Advance();
            World.RunStarts();
            World.RunUpdates();
            World.Routines.Resume();
            World.RunLateUpdates();
            World.ClearAway();
        }
    }

    public void Dispose() => ServiceLocator.Close();

    /// <summary>
    /// The park counts as initialised from the beginning, so there is nothing to do here, and the
    /// callbacks are not called.
    /// </summary>
    void IParkManager.Load(Action? callback) { }
    void IParkManager.GetAllParkData(Action? callback) { }
    void IParkManager.DeInitialize() { }

    void IResourceLoader.LoadResource(ResourceDefinition definition)
    {
        // Rounded to a tenth, the length of a frame, so that a test can compare with plain numbers
        // such as 0.3. The request is noted before it is known whether it fails, so attempts made
        // while offline are listed too.
        Asked.Add(Math.Round(World.Clock.RealTime, 1));
        // Offline, the request has failed by the time this method returns, and no routine is
        // started. Otherwise the pack stays at Loading until Handle has run to its end.
        definition.State = Offline ? ResourceState.Failed : ResourceState.Loading;
        if (!Offline) World.Routines.Start(Handle(definition, this), null);
    }

    /// <summary>
    /// Runs as a routine of the world and so advances with the frames of Wait. The empty first step
    /// keeps the pack at Loading beyond the request itself. The state changes last, when templates
    /// and materials have both been handed over; set earlier, it would announce a pack whose parts
    /// are not there.
    /// </summary>
    public System.Collections.IEnumerator Handle(ResourceDefinition definition, object data)
    {
        yield return null;
        yield return services.GetService<PrefabRepository>().AddRequested(TemplateOf, definition.Name);
        yield return services.GetService<MaterialRepository>().AddRequested(static _ => "<Material/>"u8.ToArray(), definition.Name);
        definition.State = ResourceState.LoadedUnloaded;

        // Has an answer for any name: the entry in Templates, or else an object with an offset and
        // one model. An entry must be there before the pack is loaded, because it is looked up at
        // that time.
        byte[] TemplateOf(string name) =>
            Encoding.UTF8.GetBytes(Templates.GetValueOrDefault(name, "<Object><GameObjectOffset/><Model/></Object>"));
    }
}
