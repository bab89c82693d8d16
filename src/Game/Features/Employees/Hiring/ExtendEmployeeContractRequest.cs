/*
 * Pays for one team's longer contract and then adds the days to it. PricesNow quotes the wage for
 * a list of just this team, by the same WageQuote.ToExtend that serves several teams. Once the
 * team is extended, a tally is raised and a message tells that the employees have changed.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>The player keeps a team for some more days.</summary>
public sealed class ExtendEmployeeContractRequest(VOEmployeeTeam team, VOPrice price, int days) : BasePaymentRequest(price)
{
    public override string CommandName => "extendEmployeeContract";

    protected override IEnumerable<IBasePrice> PricesNow => [WageQuote.ToExtend([team], days).Price];

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        team.Extend(days);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.ContractExtended(team.Employees.Count, days));
        Bus.Publish(new EmployeesChangedMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("employee_team_instance_id", team.Id);
        data.Add("days", days);
    }
}
