/*
 * Hires a team for a price and leaves the placing to HiredTeam. ExecuteCommand runs the base step
 * first, then Hire, then publishes that the employees have changed. PricesNow quotes the single
 * template as a new hire, not as an extension.
 */
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>The player hires a team.</summary>
public sealed class HireEmployeeRequest(VOBuilding house, VOEmployeeSlot slot, VOEmployeeTeamTemplate template, VOPrice price, int days)
    : BasePaymentRequest(price)
{
    private readonly HiredTeam team = new(house, slot, template, days);

    public override string CommandName => "hireEmployee";

    protected override IEnumerable<IBasePrice> PricesNow => [WageQuote.For([template], days, extends: false).Price];

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        team.Hire(this);
        Bus.Publish(new EmployeesChangedMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        // Ids of new people are in here only once Hire has created them.
        team.AddTransferData(data);
        data.Add("days", days);
    }
}
