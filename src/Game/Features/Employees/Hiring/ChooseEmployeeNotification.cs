/*
 * Lets the player fill one place in the staff house. Each row shows a team with its contracts, and
 * pressing one publishes a HireEmployeeMessage for the slot that the popup was opened with, then
 * closes it.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>Offers all teams of the park with their contracts.</summary>
public sealed class ChooseEmployeeNotification : AbstractNotification<ChooseEmployeeNotificationData>
{
    public ListConfig EmployeeTemplateList = null!;

    [Operation]
    public void OnHireEmployee(HireEmployeeButtonViewModel button)
    {
        if (!IsOpen) return;

        // Index 0 is enough, since ProcessData gives each row exactly one team. The price is null
        // if it is no VOPrice, and then just a product can pay.
        Bus.Publish(new HireEmployeeMessage(
            this, Data.EmployeeSlot, button.EmployeeTeamTemplates![0], button.PriceConfig.Price as VOPrice, button.Contract!.HireDays,
            button.Contract.Product));
        Close();
    }

    protected override void ProcessData(ChooseEmployeeNotificationData data) =>
        EmployeeTemplateList.Show<VOEmployeeTeamTemplate, EmployeeTeamTemplateViewModel>(
            Services.GetService<IEmployeeManager>().GetTeamTemplatesForPark()
                .Where(team => data.HireEmployeeId == "" || team.Profession == data.HireEmployeeId),
            static (view, team) => view.Templates = [team]);
}
