/*
 * Prepares the park with a chosen staff and then simulates ever longer absences. Run makes sure of
 * a staff house, dismisses all teams, buys slots and hires, in this order, since hiring needs free
 * slots and slots need the house. Hiring goes through the game's own popups: a bus subscription
 * keeps the latest one in popup, and Hire answers it. After that Simulate runs a debug command for
 * each minute, with a fresh park state each time.
 */
using System.Collections;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Debug.Commands;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Debug.Pages.Waste;

/// <summary>
/// Lets go of all staff, hires others as the player would, and then has the park reckoned as if he had been away for one minute, for two, and
/// so on up to a day.
/// </summary>
internal sealed class WasteTest(int gardeners, int zookeepers, int garbagemen)
{
    private const int Minutes = 24 * 60;
    /// <summary>
    /// PopupPause is waited twice for each person hired, so four people take about 24 seconds. The
    /// simulation takes about 12 minutes, from 1440 steps of half a second.
    /// </summary>
    private const float PopupPause = 3, StepPause = 0.5f;

    private static readonly ParkStateData Parameters = new(
        TicketOfficeIncreasePerVisitor: 120, BasePurchaseIncreasePerVisitor: 120, WasteIncreasePerVisitor: 2, WasteToSpawn: 200);

    private readonly IEmployeeManager staff = ServiceLocator.GetService<IEmployeeManager>();

    /// <summary>The latest one anywhere in the game.</summary>
    private ShowPopupMessage? popup;

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    public IEnumerator Run()
    {
        if (staff.EmployeeBuildingInstance is null && !BuildStaffHouse()) yield break;
        // Listens only while staff is hired; popups during the simulation don't matter.
        using (Bus.Subscribe<ShowPopupMessage>(shown => popup = shown))
        {
            while (staff.EmployeeTeams.Count > 0) new FireEmployeeCommand(staff.EmployeeTeams[0]).Execute();
            // Comes after the dismissals and before the hiring, which passes over people for whom
            // no slot is free.
            BuySlots();
            yield return Hire("employee_team_single_gardener", gardeners);
            yield return Hire("employee_team_single_zookeeper", zookeepers);
            yield return Hire("employee_team_single_garbageman", garbagemen);
        }

        Log.Warning("[DebugSimulation] START");
        for (var i = 0; i < Minutes; i++)
        {
            // The time goes back by 60 seconds with each step: 0 at first, then -60, and -86340 at
            // the last.
            Simulate(EpochTime.FromDelta(-60 * i));
            yield return Wait.Seconds(StepPause);
        }
        Log.Warning("[DebugSimulation] STOP");
    }

    /// <summary>On the first piece of land that has room for it.</summary>
    /// <returns>False if the player has none to build.</returns>
    private static bool BuildStaffHouse()
    {
        const string id = "building_employees", productId = $"product_{id}";
        var (products, land) = (ServiceLocator.GetService<IProductManager>(), ServiceLocator.GetService<IExtensionManager>());
        var stock = products.GetWarehouse().GetProduct(productId);
        // The house joins the park before it is known whether it can stay, because the search for
        // a place needs a real entity to move about. If the search fails, it is removed again
        // below.
        var house = ServiceLocator.GetService<IFactoryManager>().CreateNewEntityAndAdd(id, typeof(VOBuilding));
        var (site, bounds) = (house.GetModule<IPlacableModule>()!, land.GetAccessibleBounds());
        var places = from x in Enumerable.Range(bounds.X, bounds.Width) from y in Enumerable.Range(bounds.Y, bounds.Height) select Cell.GetCell(x, y);
        // The stock is checked first, so without one no cell is tried. Any stops at the first cell
        // that fits, which leaves the house standing there for the command.
        if (stock is { Count: > 0 } && places.Any(Fits))
        {
            new CreateBuildingCommand(products.GetTemplate(productId), house.GetModule<BuildingDataProvider>()!, stock).Execute();
            return true;
        }
        Log.Warning("[DebugSimulation] The test needs a staff house, and there is none to build or no room for it.");
        ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.RemoveEntity(house);
        return false;

        bool Fits(Cell cell)
        {
            // Trying a cell really moves the house. The check must be refreshed by force, or it
            // could answer for the cell before.
            house.Spatial.MoveTo(cell);
            site.GetInvalidCells(out var reasons, forceRefresh: true);
            return reasons.Count == 0;
        }
    }

    /// <summary>As many places as the player's level and purse allow.</summary>
    private void BuySlots()
    {
        var house = staff.EmployeeBuildingInstance!.GetModule<BuildingDataProvider>()!;
        // Stops at the first slot that can't be bought instead of trying the rest.
        foreach (var slot in BuyEmployeeSlotRequest.OfferedIn(house))
            if (!ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(new BuyEmployeeSlotRequest(house.Data, slot, BuyEmployeeSlotRequest.Price)))
                return;
    }

    /// <summary>Says yes to each contract, as long as there are free places.</summary>
    private IEnumerator Hire(string teamId, int count)
    {
        var team = staff.TeamTemplates.GetTemplate(teamId)!;
        for (var i = 0; i < count; i++)
        {
            // Without a free slot this person is left out, with no message and no pause.
            if (staff.GetFreeEmployeeSlot() is not { } slot) continue;
            // Takes the last stack in the warehouse whose contract is for this team, or null if
            // there is none.
            var contract = ServiceLocator.GetService<IProductManager>().GetWarehouse().GetProducts().LastOrDefault(
                stack => stack.Count > 0 && stack.ProductTemplate.GetExtensionData<SpecialProductEmployee>()?.EmployeeTeamId == teamId);
            var wage = WageQuote.For([team], Contract.Lengths[0], extends: false).Price as VOPrice;
            Bus.Publish(new HireEmployeeMessage(this, slot, team, wage, Contract.Lengths[0], contract));
            yield return Wait.Seconds(PopupPause);
            // Answers with the first button of the latest popup. If none has been shown yet, or it
            // has no buttons, nothing is pressed.
            popup?.Buttons.FirstOrDefault()?.OnAnimationDone();
            yield return Wait.Seconds(PopupPause);
        }
    }

    private static void Simulate(EpochTime time)
    {
        // Both time values come from the same moment, so the simulation sees one consistent last
        // update.
        var state = new ParkState
        {
            LastSimTick = (int)time.ToLong(), WasOffline = true, LastSimUpdate = time, ParkStateData = Parameters,
        };
        new DebugCommand(new DebugSimulation(new DebugSimulationContainer(state, time.DateTime))).Execute();
        Log.Warning($"[DebugSimulation] LastSimTick : {state.LastSimTick}, LastSimUpdate : {time}, DebugTime : {time.DateTime}");
    }
}
