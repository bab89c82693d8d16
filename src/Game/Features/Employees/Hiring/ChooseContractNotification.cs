/*
 * Lets the player choose how long one team is hired or kept. ProcessData fills the list with
 * contracts, and a press on one closes the popup and publishes a hire or an extend message, which
 * EmployeeManager answers with its own question.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>Offers the contracts of one team.</summary>
public sealed class ChooseContractNotification : AbstractNotification<ChooseContractNotificationData>
{
    public ListConfig ContractButtonList = null!;
    public EmployeeTeamImage TeamImage = null!;

    [Operation]
    public void OnHireEmployee(HireEmployeeButtonViewModel button)
    {
        if (!IsOpen) return;

        // Everything is read before Close, so the messages don't depend on what the popup still
        // holds afterwards.
        var (data, offer, price) = (Data, button.Contract!, button.PriceConfig.Price as VOPrice);
        Close();
        // The slot leads to the team that is extended; if it has none by now, nothing is sent.
        if (!data.ExtendContract)
            Bus.Publish(new HireEmployeeMessage(this, data.EmployeeSlot, data.EmployeeTeamTemplate, price, offer.HireDays, offer.Product));
        else if (Services.GetService<IEmployeeManager>().GetEmployeeTeamForSlot(data.EmployeeSlot) is { } team)
            Bus.Publish(new ExtendEmployeeContractMessage(this, team, price, offer.HireDays));
    }

    protected override void ProcessData(ChooseContractNotificationData data)
    {
        TeamImage.Template = data.EmployeeTeamTemplate;
        // Contracts from the warehouse are offered for a new hire alone, as the extend message has
        // no room for a product.
        var held = data.ExtendContract ? [] : ContractData.Held(Services.GetService<IProductManager>(), data.EmployeeTeamTemplate);
        ContractButtonList.Show<ContractData, HireEmployeeButtonViewModel>(
            held.Concat(ContractData.ForSale),
            (button, offer) => button.Refresh([data.EmployeeTeamTemplate], offer, data.ExtendContract));
    }
}
