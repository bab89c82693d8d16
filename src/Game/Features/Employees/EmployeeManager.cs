/*
 * Keeps the staff of the player's own park: which teams work there, which place in the staff house
 * each has, and the entities that walk about for them. When a park message comes in, OnParkHandled
 * gives teams without a place a free one, spawns their members and then publishes
 * EmployeesReceivedMessage. Teams, slots and entities are read afresh from the park on each
 * access, so there is no copy here to keep in step. The class also loads the team templates, reads
 * staff contracts out of product data and works out how many people of a profession the park
 * needs.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Features.Waste.Bins;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Windows;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Employees;

/// <inheritdoc cref="IEmployeeManager"/>
public sealed partial class EmployeeManager
    : InitializableService, IEmployeeManager, ITemplateRequester, IProductTemplateExtender
{
    private static readonly StaffDemand Demand = new(Const.Number);

    private readonly IInstanceManager instances;
    private readonly IFactoryManager factories;
    private readonly IVisitorManager visitors;

    public EmployeeManager(
        IInstanceManager instances, IFactoryManager factories, IMessageBus messageBus, IProductManager products, IVisitorManager visitors)
        : base(messageBus)
    {
        (this.instances, this.factories, this.visitors) = (instances, factories, visitors);
        // Registers this object for GetExtensionData, whose result ContractData.Held later reads
        // from the product templates.
        products.RegisterProductInfoHandler(this);
    }

    public TemplateRepository<VOEmployeeTeamTemplate> TeamTemplates { get; } = new();

    public GameEntity? EmployeeBuildingInstance => House?.Owner;

    public IReadOnlyList<VOEmployeeTeam> EmployeeTeams => Teams;

    private IEntityManager Park => instances.Own.EntityManager;

    /// <summary>
    /// Without park data each read gives a new empty list, so a team added then is not kept.
    /// </summary>
    private List<VOEmployeeTeam> Teams => instances.Own.ParkManager.ParkData?.EmployeeTeams ?? [];

    /// <summary>
    /// The staff house is known by having employee slots, not by its building type. It is searched
    /// for on each access, so keep it in a local when it is needed more than once.
    /// </summary>
    private BuildingDataProvider? House =>
        All<BuildingDataProvider>(GameEntityTypeZaz.BUILDINGS).FirstOrDefault(static building => building.Data.EmployeeSlots is not null);

    /// <summary>
    /// Locked places are included; FreeSlots and GetEmployeeSlotCount leave them out.
    /// </summary>
    private List<VOEmployeeSlot> Slots => House?.Data.EmployeeSlots ?? [];

    /// <summary>Nobody moves in while the house is being built.</summary>
    private IEnumerable<VOEmployeeSlot> FreeSlots =>
        House is { UnderConstruction: true } ? [] : Slots.Where(static slot => !slot.Locked && IsEmpty(slot));

    public ITemplateRequest GetRequest() =>
        new TemplateRequest<List<VOEmployeeTeamTemplate>>((set, _) => HandlePrototypes(set), "park", "getEmployeeTeams");

    /// <summary>
    /// A product without an "employee_info" object is no staff contract and gives null. A missing
    /// duration becomes 0 days.
    /// </summary>
    public IProductTemplateExtension? GetExtensionData(IProductTemplate template, JToken raw) => raw["employee_info"] is JObject info
        ? new SpecialProductEmployee($"{info["employee_team_id"]}", (int?)info["hire_duration"] ?? 0) : null;

    /// <summary>
    /// Throws if nobody in the park has this id, so call it for people known to be spawned. Unlike
    /// the other searches it doesn't leave out ghosts.
    /// </summary>
    public GameEntity GetEmployeeEntity(MongoId id) => Park.GetEntitiesOfType(GameEntityTypeZaz.EMPLOYEES)
        .First(person => person.GetModule<EmployeeDataProvider>()?.Data.Id == id);

    public IReadOnlyList<VOEmployeeTemplate> GetTemplates() => factories.GetFactory<EmployeeFactory>()!.Templates.GetTemplates();

    public IEnumerable<VOEmployeeTemplate> GetTemplatesForPark()
    {
        // A team names its profession by the id of an employee template, so professions without a
        // team for this park drop out.
        var wanted = GetTeamTemplatesForPark().Select(static team => team.Profession).ToHashSet();
        return GetTemplates().Where(profession => wanted.Contains($"{profession.Id}"));
    }

    /// <summary>
    /// A team without a list of parks is offered in none, because null compared with true is false.
    /// </summary>
    public IEnumerable<VOEmployeeTeamTemplate> GetTeamTemplatesForPark() =>
        TeamTemplates.GetTemplates().Where(static team => team.AvailableInPark?.Contains(BaseParkManager.CurrentParkType) == true);

    public IEnumerable<IEmployee> GetEmployees() => All<EmployeeDataProvider>(GameEntityTypeZaz.EMPLOYEES).Select(static person => person.Data);

    /// <summary>
    /// Teams without a contract time are passed over; for the others Staffing compares the end of
    /// the contract with the start of the absence. The profession comes from the template, not from
    /// the employee.
    /// </summary>
    public List<VOEmployee> GetWorkers(EmployeeType type, EpochTime absentSince) =>
    [
        .. from team in Teams
           where team.ContractTime is { } end && Staffing.WorksDuringAbsence(end.ToLong(), absentSince.ToLong())
           from employee in team.Employees
           where factories.GetFactory<EmployeeFactory>()!.Templates.GetTemplate(employee.TemplateId)?.EmployeeType == type
           select employee,
    ];

    /// <summary>
    /// Works for a team without a place in the house too. No message is published here, so telling
    /// others is left to the caller.
    /// </summary>
    public void RemoveEmployee(VOEmployeeTeam team)
    {
        GetSlotForEmployee(team)?.EmployeeTeamId = null;
        Teams.Remove(team);
        RemoveEmployeeEntities(team);
    }

    public void RemoveEmployeeEntities(VOEmployeeTeam team)
    {
        // The list is copied first, because the loop takes entities out of the park it is
        // searching.
        foreach (var person in All<EmployeeDataProvider>(GameEntityTypeZaz.EMPLOYEES).Where(one => team.Employees.Contains(one.Data)).ToList())
        {
            // He leaves the enclosure before the park, or the enclosure would go on holding
            // somebody who is gone.
            person.EnclosureEntity?.GetModule<EnclosureContainerModule>()?.UnregisterContainedEntity(person.Owner);
            Park.RemoveEntity(person.Owner);
        }
    }

    public VOEmployeeTeam? GetEmployeeTeamForSlot(VOEmployeeSlot slot) =>
        IsEmpty(slot) ? null : Teams.Find(team => team.Id == slot.EmployeeTeamId);

    public VOEmployeeSlot? GetFreeEmployeeSlot() => FreeSlots.FirstOrDefault();

    public int GetFreeEmployeeSlotCount() => FreeSlots.Count();

    public int GetEmployeeSlotCount() => Slots.Count(static slot => !slot.Locked);

    public VOEmployeeSlot? GetSlotForEmployee(VOEmployeeTeam team) => Slots.Find(slot => slot.EmployeeTeamId == team.Id);

    /// <summary>
    /// Teams loaded with the park are in the list already and are not added twice. The result is
    /// the last member who found a place: if the third of three finds none, the second is returned,
    /// and null if nobody does.
    /// </summary>
    public GameEntity? SpawnEmployeeTeam(VOEmployeeTeam team, bool randomPosition)
    {
        if (!Teams.Contains(team)) Teams.Add(team);
        GameEntity? last = null;
        foreach (var employee in team.Employees)
        {
            employee.EmployeeTeamId = team.Id;
            last = SpawnEmployee(employee, randomPosition) ?? last;
        }
        return last;
    }

    public GameEntity? SpawnEmployee(VOEmployee employee, bool randomPosition)
    {
        // In rehab the first enclosure is the place of work, and randomPosition then has no
        // effect. Without an enclosure the search falls back to the paths.
        var meadow = BaseParkManager.InRehab ? Park.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).FirstOrDefault() : null;
        var cell = meadow is null ? FindPlace(randomPosition) : Dice.Shared.GetItems(meadow.Spatial.OccupiedCells.ToArray(), 1)[0];
        // Checked before the entity is made, so nobody is created who has nowhere to stand.
        if (cell is null) return null;

        var person = factories.GetFactory<EmployeeFactory>()!.CreateEntity(employee.TemplateId, employee);
        person.Spatial.MoveTo(cell);
        Park.AddEntity(person);
        // From here on he walks there among the patients.
        meadow?.GetModule<EnclosureContainerModule>()!.RegisterContainedEntity(person);
        // Without an enclosure the whole chain is skipped; with one, both modules must be there.
        meadow?.GetModule<EnclosureStageModule>()!.UpdateNavSeeds();
        return person;
    }

    /// <summary>
    /// Keeps one entry for each type of work and adds to it: 3 jobs with 120 XP and then 1 with 40
    /// make 4 and 160. Mind that the XP comes before the amount in the parameters.
    /// </summary>
    public void UpdateWorkLog(IEmployee employee, EmployeeWorkType workType, int collectedXP, int amount)
    {
        var work = employee.WorkLog.Find(work => work.WorkType == workType);
        if (work is null) employee.WorkLog.Add(work = new() { WorkType = workType });
        work.Amount += amount;
        work.XPCollected += collectedXP;
    }

    /// <summary>
    /// Decorations that are no plants need no gardener.
    /// </summary>
    public int CalcRequiredGardenersCount() =>
        Demand.Gardeners(All<DecorationDataProvider>(GameEntityTypeZaz.DECORATIONS).Count(static decoration => decoration.IsPlant));

    /// <summary>
    /// The cleaners for bins depend on the capacity of each bin, so the list of capacities is
    /// passed and not just their number.
    /// </summary>
    public (int ForBins, int ForLitter) CalcRequiredGarbagemenCount() => Demand.Cleaners(
        visitors.CalcMaxVisitors(), [.. All<WasteBinModule>(GameEntityTypeZaz.BUILDINGS).Select(static bin => bin.WasteCap)]);

    public int CalcRequiredZookeepersCount() =>
        Demand.Keepers(BaseParkManager.InRehab, Count(GameEntityTypeZaz.ANIMALS), Count(GameEntityTypeZaz.ENCLOSURES));

    public int CalcRequiredDoctorsCount() => Demand.Doctors(Count(GameEntityTypeZaz.ANIMALS));

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<ParkMessage>(_ => OnParkHandled()));
        AddSubscribtionForCleanup(Bus.Subscribe<HireEmployeeMessage>(OnHireEmployee));
        AddSubscribtionForCleanup(Bus.Subscribe<ExtendEmployeeContractMessage>(OnExtendEmployeeContract));
        AddSubscribtionForCleanup(Bus.Subscribe<EmployeeHiredMessage>(OnEmployeeHired));
        AddSubscribtionForCleanup(Bus.Subscribe<FreeMomentMessage>(_ => AskAboutEndedContracts()));
        // The closing of the expired window itself is filtered out, or leaving it without an
        // answer could open it again at once.
        AddSubscribtionForCleanup(Bus.Subscribe<WindowClosedMessage>(
            _ => AskAboutEndedContracts(), static message => message.WindowType != typeof(EmployeeExpiredWindow)));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        TeamTemplates.ClearTemplates();
        ToldOfLastDay.Clear();
    }

    private static bool IsEmpty(VOEmployeeSlot slot) => string.IsNullOrEmpty(slot.EmployeeTeamId?.Value);

    private void HandlePrototypes(List<VOEmployeeTeamTemplate> set) => TeamTemplates.SetTemplates(set);

    /// <summary>
    /// Entities that lack the module are dropped without an error, as OfType passes over null.
    /// </summary>
    private IEnumerable<T> All<T>(GameEntityType type) where T : class =>
        Standing(type).Select(static entity => entity.GetModule<T>()).OfType<T>();

    private int Count(GameEntityType type) => Standing(type).Count();

    private IEnumerable<GameEntity> Standing(GameEntityType type) => Park.GetEntitiesOfType(type).Where(static entity => !entity.IsGhost);

    /// <summary>Everybody takes a place on the paths, and each team one in the staff house.</summary>
    private void OnParkHandled()
    {
        // In somebody else's park nothing is spawned and no message is sent.
        if (!instances.IsOwn) return;
        foreach (var team in Teams.ToList())
        {
            if (GetSlotForEmployee(team) is null)
            {
                // Unlike FreeSlots this also takes a locked place or one in a house under
                // construction, since the team already belongs to the park. A team that finds none
                // is still spawned.
                if (Slots.Find(IsEmpty) is { } slot) slot.EmployeeTeamId = team.Id;
                else Log.Warning($"There is no place in the staff house for the team {team.Id}.");
            }
            // A missing key stops this team alone: it stays in the list, and the next ones still
            // get their turn.
            try { SpawnEmployeeTeam(team, randomPosition: true); }
            catch (KeyNotFoundException error) { Log.Warning($"The team {team.Id} stays away: {error.Message}"); }
        }
        // Sent after the spawning, so that receivers can find the entities. It goes out for an
        // empty staff too, and names members who found no place.
        Bus.Publish(new EmployeesReceivedMessage(this, [.. Teams.SelectMany(static team => team.Employees)]));
    }

    /// <summary>None without any path.</summary>
    private Cell? FindPlace(bool random)
    {
        var paths = instances.Own.PathManager;
        // The staff house is the point of reference, or the ticket office as long as there is no
        // house.
        var door = (EmployeeBuildingInstance ?? ServiceLocator.GetService<ITicketOfficeManager>().TicketOffice)?.Spatial.CenterCell;
        var tiles = random ? paths.GetNavRectsInPark(strollingAreasOnly: true).ToArray() : [];
        // Falls back to the path nearest the door if no random one is wanted or no strolling area
        // exists.
        var tile = tiles.Length > 0 ? Dice.Shared.GetItems(tiles, 1)[0] : door is null ? null : paths.GetClosestNavRectInPark(door);
        // Chance picks the tile, not the cell: within it the cell nearest the door is taken.
        return tile?.GetClosestCellToPosition((door ?? Cell.Empty).ToWorldPos());
    }
}
