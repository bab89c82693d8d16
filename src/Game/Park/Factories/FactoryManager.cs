/*
 * Creates one factory per kind of thing and finds the right one by construction plan, entity type,
 * record type or definition type. The constructor fills the lookup tables, which stay the same
 * from then on. Definitions are passed on to the factories through
 * ConditionallyAddGameObjectDefinition, and templates arrive through the request from GetRequest,
 * whose answer HandlePrototypes hands out. Entities can be made with templates and definitions in
 * place; the methods that also add them put them into the player's own park or the current one.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Debris;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Features.Waste.Pieces;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Social.Friends.Visitors;

namespace Halvorn.Fennic.Park.Factories;

/// <summary>Owns the factories of all kinds and gives them their templates.</summary>
public sealed class FactoryManager : InitializableService, IFactoryManager, IGameObjectDefinitionRepositoryManager, ITemplateRequester
{
    /// <summary>
    /// These names are the keys of byDefinitionType. The constructor uses each of them for exactly
    /// one factory.
    /// </summary>
    public const string GAME_OBJECT_TYPE_ANIMAL = "animal";
    public const string GAME_OBJECT_TYPE_DECORATION = "decoration";
    public const string GAME_OBJECT_TYPE_ENCLOSURE = "enclosure";
    public const string GAME_OBJECT_TYPE_BUILDING = "building";
    public const string GAME_OBJECT_TYPE_ENCLOSURE_OBJECT = "enclosureobject";
    public const string GAME_OBJECT_TYPE_ENCLOSURE_DECO = "enclosuredeco";
    public const string GAME_OBJECT_TYPE_VISITOR = "visitor";
    public const string GAME_OBJECT_TYPE_EMPLOYEE = "employee";
    public const string GAME_OBJECT_TYPE_WASTE = "waste";
    public const string GAME_OBJECT_TYPE_ADVISOR = "advisor";
    public const string GAME_OBJECT_TYPE_SIMPLE_OBJECT = "simpleobject";
    public const string GAME_OBJECT_TYPE_FRIEND_VISITOR = "friendvisitor";
    public const string GAME_OBJECT_TYPE_GROUND = "ground";
    public const string GAME_OBJECT_TYPE_DEBRIS = "debris";
    public const string GAME_OBJECT_TYPE_NPC = "npc";

    private readonly IInstanceManager instanceManager;
    /// <summary>
    /// Holds only factories made with a record type. Those for visitors, employees, advisors, waste
    /// and the like are missing here, so no plan can lead to them.
    /// </summary>
    private readonly List<IFennicEntityFactory> factories = [];
    private readonly Dictionary<GameEntityType, IFennicEntityFactory> byEntityType = [];
    /// <summary>
    /// Keyed by the exact class of the record: an instance of a derived class isn't found.
    /// </summary>
    private readonly Dictionary<Type, IFennicEntityFactory> byDataType = [];
    /// <summary>
    /// The one table that has all factories, which is why GetFactory searches it.
    /// </summary>
    private readonly Dictionary<string, IGameObjectDefinitionRepository> byDefinitionType = [];
    /// <summary>
    /// The factories in these fields are kept by their own type because their templates are set and
    /// cleared later; the others are reached through the tables only.
    /// </summary>
    private readonly AnimalFactory animals;
    private readonly DecorationFactory decorations;
    private readonly EnclosureFactory enclosures;
    private readonly BuildingFactory buildings;
    private readonly EnclosureObjectFactory enclosureObjects;
    private readonly EnclosureDecoFactory enclosureDecos;
    private readonly GroundFactory grounds;
    private readonly EmployeeFactory employees;
    private readonly DebrisFactory debris;

    public FactoryManager(IMessageBus messageBus, IInstanceManager instanceManager) : base(messageBus)
    {
        this.instanceManager = instanceManager;
        animals = Create<AnimalFactory, VOAnimal>(GameEntityTypeZaz.ANIMALS, GAME_OBJECT_TYPE_ANIMAL);
        decorations = Create<DecorationFactory, VODecoration>(GameEntityTypeZaz.DECORATIONS, GAME_OBJECT_TYPE_DECORATION);
        enclosures = Create<EnclosureFactory, VOEnclosure>(GameEntityTypeZaz.ENCLOSURES, GAME_OBJECT_TYPE_ENCLOSURE);
        buildings = Create<BuildingFactory, VOBuilding>(GameEntityTypeZaz.BUILDINGS, GAME_OBJECT_TYPE_BUILDING);
        enclosureObjects = Create<EnclosureObjectFactory, VOEnclosureObject>(
            GameEntityTypeZaz.ENCLOSURE_OBJECTS, GAME_OBJECT_TYPE_ENCLOSURE_OBJECT);
        enclosureDecos = Create<EnclosureDecoFactory, VOEnclosureDeco>(GameEntityTypeZaz.ENCLOSURE_DECO, GAME_OBJECT_TYPE_ENCLOSURE_DECO);
        grounds = Create<GroundFactory, VOGround>(GameEntityTypeZaz.GROUNDS, GAME_OBJECT_TYPE_GROUND);
        // Registered for definitions alone, yet kept in a field, since employees get templates
        // from the server too.
        employees = Create<EmployeeFactory>(GAME_OBJECT_TYPE_EMPLOYEE);
        debris = Create<DebrisFactory, VODebris>(GameEntityTypeZaz.DEBRIS, GAME_OBJECT_TYPE_DEBRIS);
        Create<NPCFactory, NPCData>(GameEntityTypeZaz.NPC, GAME_OBJECT_TYPE_NPC);
        Create<VisitorFactory>(GAME_OBJECT_TYPE_VISITOR);
        Create<FriendVisitorFactory>(GAME_OBJECT_TYPE_FRIEND_VISITOR);
        Create<AdvisorFactory>(GAME_OBJECT_TYPE_ADVISOR);
        Create<WasteFactory>(GAME_OBJECT_TYPE_WASTE);
        Create<SimpleEntityFactory>(GAME_OBJECT_TYPE_SIMPLE_OBJECT);
    }

    public IReadOnlyList<IFennicEntityFactory> Factories => factories;

    /// <summary>
    /// Builds for the player's own park, whichever park is current. Null means that no factory
    /// takes the plan's category. An unknown template is another matter: a GenericFactory answers
    /// it with a placeholder, which is added like any entity.
    /// </summary>
    public GameEntity? CreateNewEntityFromPlan(IConstructionPlan plan) =>
        FactoryFor(plan) is { } factory ? AddTo(instanceManager.Own, factory.CreateNewEntityByTemplateId(plan.ObjectId)) : null;

    /// <summary>
    /// False without a factory for the category. A GenericFactory also wants both the template and
    /// the definition, so a plan known only by its template can't be built.
    /// </summary>
    public bool CanBuild(IConstructionPlan plan) => FactoryFor(plan)?.Knows(plan.ObjectId) == true;

    public VOParkObjectTemplate? GetTemplateByPlan(IConstructionPlan plan) => FactoryFor(plan)?.GetTemplate(plan.ObjectId);

    /// <summary>
    /// Throws KeyNotFoundException for a record class that has no factory. The entity belongs to no
    /// park yet; CreateEntityAndAdd does that step as well.
    /// </summary>
    public GameEntity CreateEntity(VOParkObject data) => byDataType[data.GetType()].CreateEntity(data);

    /// <summary>
    /// Adds to the current park, which may be somebody else's, unlike CreateNewEntityFromPlan.
    /// </summary>
    public GameEntity CreateEntityAndAdd(VOParkObject data) => AddTo(instanceManager.Current, CreateEntity(data));

    public GameEntity CreateNewEntity(string templateId, Type dataType) => byDataType[dataType].CreateNewEntityByTemplateId(templateId);

    public GameEntity CreateNewEntityAndAdd(string templateId, Type dataType) =>
        AddTo(instanceManager.Current, CreateNewEntity(templateId, dataType));

    public IFennicEntityFactory? GetFactoryByEntityType(GameEntityType type) => byEntityType.GetValueOrDefault(type);

    /// <summary>
    /// Searches by class or interface and gives the first match, or null.
    /// </summary>
    public T? GetFactory<T>() where T : class => byDefinitionType.Values.OfType<T>().FirstOrDefault();

    /// <summary>
    /// An unknown type throws with its name in the message. For a known one the factory decides;
    /// GenericFactory and DataEntityFactory let a later definition of the same id replace the
    /// earlier one.
    /// </summary>
    public void ConditionallyAddGameObjectDefinition(string type, string id, GameObjectDefinition definition)
    {
        if (!byDefinitionType.TryGetValue(type, out var repository))
            throw new KeyNotFoundException($"Could not add game object definition for type '{type}'");
        repository.ConditionallyAddGameObjectDefinition(id, definition);
    }

    public GameObjectDefinition GetGameObjectDefinition(string type, string id) => byDefinitionType[type].GetGameObjectDefinition(id);

    public ITemplateRequest GetRequest() => new TemplateRequest<GetGamePrototypesResponse>(HandlePrototypes, "park", "getGamePrototypes");

    /// <summary>
    /// Nothing to wait for: the factories exist since the constructor, and the templates come
    /// separately with the request.
    /// </summary>
    protected override void InitializeSelf() => IsInitializedSelf = true;

    /// <summary>
    /// Templates go, but the factories and their tables stay, so the constructor's registrations
    /// needn't be repeated.
    /// </summary>
    protected override void DeInitializeSelf()
    {
        animals.Templates.ClearTemplates();
        decorations.Templates.ClearTemplates();
        enclosures.Templates.ClearTemplates();
        buildings.Templates.ClearTemplates();
        enclosureObjects.Templates.ClearTemplates();
        enclosureDecos.Templates.ClearTemplates();
        grounds.Templates.ClearTemplates();
        employees.DeInitialize();
        debris.Templates.ClearTemplates();
    }

    private void HandlePrototypes(GetGamePrototypesResponse response, bool cached)
    {
        animals.Templates.SetTemplates(response.Animals);
        decorations.Templates.SetTemplates(response.Decorations);
        enclosures.Templates.SetTemplates(response.Enclosures);
        buildings.Templates.SetTemplates(response.Buildings);
        enclosureObjects.Templates.SetTemplates(response.EnclosureObjects);
        enclosureDecos.Templates.SetTemplates(response.EnclosureDecos);
        // Enclosure grounds have no factory here, so their part of the answer goes to their own
        // manager.
        ServiceLocator.GetService<IEnclosureGroundManager>().EnclosureGrounds = response.EnclosureGrounds;
        grounds.Templates.SetTemplates(response.Grounds);
        employees.Templates.SetTemplates(response.Employees);
        debris.Templates.SetTemplates(response.Debris);
    }

    /// <summary>
    /// The first match in order of creation wins, so two factories that accept the same category
    /// would hide the later one. GenericFactory accepts nothing until a kind names its category.
    /// </summary>
    private IFennicEntityFactory? FactoryFor(IConstructionPlan plan) =>
        factories.Find(factory => factory.BuildsFromConstructionCategory(plan.Category));

    /// <summary>
    /// Returns the entity so that callers can create and add in one expression.
    /// </summary>
    private static GameEntity AddTo(Instance park, GameEntity entity)
    {
        park.EntityManager.AddEntity(entity);
        return entity;
    }

    /// <summary>
    /// Adds the plan, entity type and record type lookups to what the shorter overload does.
    /// Dictionary.Add throws on a second factory for the same key, so a clash shows at
    /// construction.
    /// </summary>
    private TFactory Create<TFactory, TData>(GameEntityType entityType, string definitionType)
        where TFactory : class, IFennicEntityFactory, IGameObjectDefinitionRepository
    {
        var factory = Create<TFactory>(definitionType);
        factories.Add(factory);
        byEntityType.Add(entityType, factory);
        byDataType.Add(typeof(TData), factory);
        return factory;
    }

    /// <summary>
    /// The factory is built by the service locator, which lets each kind have its own constructor
    /// parameters.
    /// </summary>
    private TFactory Create<TFactory>(string definitionType) where TFactory : class, IGameObjectDefinitionRepository
    {
        var factory = ServiceLocator.BuildInstance<TFactory>();
        byDefinitionType.Add(definitionType, factory);
        return factory;
    }
}
