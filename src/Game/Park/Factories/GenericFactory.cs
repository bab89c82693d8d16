using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Spatial;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Park.Factories;

/// <summary>
/// Makes entities of things that the server stores, from a template and a record. A kind adds the modules that make it what it is.
/// </summary>
public abstract class GenericFactory<TTemplate, TData>(IMessageBus messageBus, ISoundManager soundManager)
    : IFennicEntityFactory, IGameObjectDefinitionRepository
    where TTemplate : VOParkObjectTemplate
    where TData : VOParkObject, new()
{
    private const string PlaceHolder = "placeHolder";

    private readonly Dictionary<string, GameObjectDefinition> gameObjectDefinitions = [];

    public TemplateRepository<TTemplate> Templates { get; } = new();

    protected IMessageBus MessageBus => messageBus;

    /// <summary>The park that is being filled is the player's: only there can he change things.</summary>
    protected static bool InOwnPark => ServiceLocator.GetService<IInstanceManager>().IsOwn;

    /// <summary>Those of the park that is being filled.</summary>
    protected static PathManager Paths => ServiceLocator.GetService<IInstanceManager>().Current.PathManager;

    protected virtual string LayerName => SilentEntityManager.LAYER_GAME_OBJECT;

    public virtual GameEntity CreateNewEntityByTemplateId(string templateId) => Templates.GetTemplate(templateId) is { } template
        ? CreateEntity(template, new TData { Id = MongoId.CreateNew() }, isNew: true)
        : CreateNullEntity(PlaceHolder, $"There is no template \"{templateId}\".");

    public virtual GameEntity CreateEntity(VOParkObject data) => Templates.GetTemplate(data.TemplateId) is { } template
        ? CreateEntity(template, (TData)data, isNew: false)
        : CreateNullEntity(PlaceHolder, $"The {typeof(TData).Name} {data.Id} has no template: there is no \"{data.TemplateId}\".");

    public virtual bool Knows(string templateId) => GetTemplate(templateId) is not null && gameObjectDefinitions.ContainsKey(templateId);

    public virtual VOParkObjectTemplate? GetTemplate(string templateId) => Templates.GetTemplate(templateId);

    public virtual IReadOnlyList<VOParkObjectTemplate> GetTemplates() => Templates.GetTemplates();

    public virtual VOParkObjectTemplate? GetTemplateByType(string gameObjectType) => Templates.GetTemplate(gameObjectType);

    public virtual void ConditionallyAddGameObjectDefinition(string id, GameObjectDefinition definition) =>
        gameObjectDefinitions[id] = definition;

    public virtual GameObjectDefinition GetGameObjectDefinition(string id) => gameObjectDefinitions[id];

    public GameObjectDefinition? FindGameObjectDefinition(string id) => gameObjectDefinitions.GetValueOrDefault(id);

    public virtual bool BuildsFromConstructionCategory(ConstructionCategory category) => category == Category;

    /// <summary>Whose products become its things.</summary>
    protected virtual ConstructionCategory? Category => null;

    protected abstract ParkObjectDataProvider CreateDataProvider(GameEntity entity, TTemplate template, TData data);

    protected virtual SpatialModule CreateSpatial(GameEntity entity) => new(entity);

    /// <summary>The cells that it covers, seen from its anchor. The entity keeps them.</summary>
    protected virtual CellSet GetCells(TData data, GameObjectDefinition definition) => definition.occupation.Clone();

    /// <summary>Fills the record of a new thing.</summary>
    protected virtual void ModifyData(TTemplate template, TData data) => data.TemplateId = template.Id.ToString();

    protected virtual void AddModules(GameEntity entity, TTemplate template, TData data, GameObjectDefinition definition)
    {
        entity.AddModule(new SpatialStatePublisherModule(messageBus));
        entity.AddModule(new SoundModule(soundManager));
        entity.AddModule(new EntityInteractionModule());
        foreach (var component in definition.Components) ((MeshRenderModule)entity.Renderer).AddStateInfo(component);
        entity.AddModule(CreateDataProvider(entity, template, data));
    }

    /// <summary>The last word on an entity that has all of its modules.</summary>
    protected virtual void ModifyEntity(GameEntity entity, TData data) { }

    protected virtual GameEntity CreateEntity(TTemplate template, TData data, bool isNew)
    {
        var id = template.Id.ToString();
        if (!gameObjectDefinitions.TryGetValue(id, out var definition))
            return CreateUndefinedEntity(id, $"Nobody says what \"{id}\" is made of.");
        if (isNew) ModifyData(template, data);
        var entity = new GameEntity { Renderer = new MeshRenderModule(messageBus) { SpriteName = id, Layer = LayerName } };
        entity.Spatial = CreateSpatial(entity);
        entity.Spatial.Init(data.cell_x, data.cell_y, GetCells(data, definition));
        entity.Spatial.Rotation = data.Rotation;
        entity.AddModule(definition);
        AddModules(entity, template, data, definition);
        entity.CurrentState = GameEntityState.Default;
        ModifyEntity(entity, data);
        return entity;
    }

    /// <summary>Lets the menu of a thing offer another one.</summary>
    protected static void AddShopModule(GameEntity entity) =>
        entity.AddModule(new ShopEntityModule(entity.GetModule<ParkObjectDataProvider>()!));

    protected virtual GameEntity CreateUndefinedEntity(string templateId, string reason) => CreateNullEntity(templateId, reason);

    /// <summary>Lets a thing have pins.</summary>
    /// <param name="floors">By how many times the floor of a house its pins stand higher there.</param>
    protected PinModule AddPinModule(GameEntity entity, float floors = 0)
    {
        var instances = ServiceLocator.GetService<IInstanceManager>();
        var floor = BaseParkManager.CurrentParkType.EnclosureGroundHeight();
        var pins = new PinModule(messageBus, instances, PinPosition.Default, floors * floor);
        entity.AddModule(pins);
        return pins;
    }

    /// <summary>Something that stands nowhere, in place of what can't be made.</summary>
    protected GameEntity CreateNullEntity(string spriteName, string reason, string? layer = null)
    {
        Log.Warning(reason);
        var entity = new GameEntity { Renderer = new MeshRenderModule(messageBus) { SpriteName = spriteName, Layer = layer ?? LayerName } };
        entity.Spatial = CreateSpatial(entity);
        return entity;
    }
}
