/*
 * Turns a click on an offer into longer contracts: ProcessData hands the templates to the view
 * model, and OnHireEmployee takes price and days from the clicked button and the teams from the
 * slots.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>Offers the contracts of several teams together.</summary>
public sealed class ExtendEmployeeContractNotification : AbstractNotification<ExtendEmployeeContractNotificationData>
{
    public EmployeeTeamTemplateViewModel ViewModel = null!;

    [Operation]
    public void OnHireEmployee(HireEmployeeButtonViewModel button)
    {
        if (!IsOpen) return;

        var manager = Services.GetService<IEmployeeManager>();
        // A slot without a team gives null, which OfType drops.
        var teams = Data.EmployeeSlots.Select(manager.GetEmployeeTeamForSlot).OfType<VOEmployeeTeam>().ToList();
        var (price, days) = (button.PriceConfig.Price, button.Contract!.HireDays);
        Close();
        // One team goes out as a message, two or more go straight to the manager; with no team
        // left, nothing happens.
        if (teams is [var only]) Bus.Publish(new ExtendEmployeeContractMessage(this, only, price as VOPrice, days));
        else if (teams.Count > 0 && price is not null) manager.ExtendAllEmployeeContracts(teams, price, days);
    }

    protected override void ProcessData(ExtendEmployeeContractNotificationData data)
    {
        ViewModel.ExtendContract = true;
        ViewModel.Templates = data.EmployeeTeamTemplates;
    }
}
