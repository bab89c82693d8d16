using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Employees;

/// <inheritdoc cref="IEmployeeManager"/>
public sealed class EmployeeManager(
    IMessageBus messageBus, IInstanceManager instances, IFactoryManager factories, IVisitorManager visitors)
    : InitializableService(messageBus), IEmployeeManager
{
    private IEntityManager Park => instances.Own.EntityManager;

    public IReadOnlyList<VOEmployeeTeam> EmployeeTeams => instances.Own.ParkManager.ParkData?.EmployeeTeams ?? [];

    public List<VOEmployee> GetWorkers(EmployeeType type, EpochTime absentSince) =>
    [
        .. from team in EmployeeTeams
           where team.ContractTime is { } end && Staffing.WorksDuringAbsence(end.ToLong(), absentSince.ToLong())
           from employee in team.Employees
           where factories.GetFactory<EmployeeFactory>()!.Templates.GetTemplate(employee.TemplateId)?.EmployeeType == type
           select employee,
    ];

    public void ShowEmployeeWindow()
    {
        var house = Park.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS).Select(static entity => entity.GetModule<BuildingDataProvider>()!)
            .FirstOrDefault(static building => building.BuildingType == BuildingType.EMPLOYEE);
        if (house is null) ServiceLocator.GetService<IShopManager>().OpenShop(new ShopWindowAction([ShopCategory.Feature]));
        else if (house.UnderConstruction) Bus.Publish(new FocusMessage(house.Owner.Spatial.CenterCell, this));
        else if (KnownClasses<BaseWindow>.Find("EmployeesWindow") is { } window)
            Bus.Publish(new Navigate(this, window, mode: WindowMode.ShowOverlay | WindowMode.ShowBalance));
    }

    public void UpdateWorkLog(VOEmployee employee, EmployeeWorkType workType, int collectedXP, int amount)
    {
        var work = employee.WorkLog.Find(work => work.WorkType == workType);
        if (work is null) employee.WorkLog.Add(work = new() { WorkType = workType });
        work.Amount += amount;
        work.XPCollected += collectedXP;
    }

    public int CalcRequiredGardenersCount() => Staffing.Required(
        Park.GetEntitiesOfType(GameEntityTypeZaz.DECORATIONS).Count(static entity => entity.GetModule<DecorationDataProvider>()!.IsPlant),
        Const.Get("simulation_gardener_plants_per_day"));

    public (int ForBins, int ForLitter) CalcRequiredGarbagemenCount()
    {
        var bins = Park.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS).Select(static entity => entity.GetModule<BuildingDataProvider>()!)
            .Where(static building => building.BuildingType == BuildingType.WASTE_BIN).ToList();
        return Staffing.Cleaners(Const.Get("waste_per_minute_per_visitor"), visitors.CalcMaxVisitors(), bins.Count,
            bins.Sum(static bin => bin.Template.WasteCap) * Litter.Piece, Const.Get("simulation_garbagemen_wastebins_per_day"),
            Const.Get("simulation_garbagemen_waste_per_day"));
    }

    public int CalcRequiredZookeepersCount() => BaseParkManager.InRehab
        ? Staffing.Required(Count(GameEntityTypeZaz.ANIMALS), Const.Get("simulation_zookeeper_animals_per_day"))
        : Staffing.Required(Count(GameEntityTypeZaz.ENCLOSURES), Const.Get("simulation_zookeeper_enclosures_per_day"));

    public int CalcRequiredDoctorsCount() =>
        Staffing.Required(Count(GameEntityTypeZaz.ANIMALS), Const.Get("simulation_doctors_animals_per_day"));

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<ParkMessage>(message => ComeToWork(message.Park)));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }

    private int Count(GameEntityType type) => Park.GetEntitiesOfType(type).Count();

    /// <summary>Everybody whose contract still runs takes a place on the paths.</summary>
    private void ComeToWork(VOPark park)
    {
        if (!instances.IsOwn) return;
        var paths = Park.GetEntitiesOfType(GameEntityTypeZaz.GROUNDS)
            .Select(static tile => tile.Spatial.CenterCell).DefaultIfEmpty(Cell.Empty).ToArray();
        var hired = park.EmployeeTeams.Where(static team => team.ContractTime?.isPast() == false);
        foreach (var employee in hired.SelectMany(static team => team.Employees))
            try
            {
                var entity = factories.GetFactory<EmployeeFactory>()!.CreateEntity(employee.TemplateId, employee);
                entity.Spatial.MoveTo(Dice.Shared.GetItems(paths, 1)[0]);
                Park.AddEntity(entity);
            }
            catch (KeyNotFoundException error) { Log.Warning($"The employee {employee.Id} stays away: {error.Message}"); }
    }
}
