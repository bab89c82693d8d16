/*
 * Sells a longer contract to several teams in a single payment. PricesNow works the wages out
 * afresh from the teams and days, apart from the price passed in. ExecuteCommand runs the base
 * step first, then adds the same days to every team, raises one tally and publishes two messages,
 * the second to close the current window.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>The player keeps several teams for some more days, and pays for all of them at once.</summary>
public sealed class ExtendAllEmployeeContractsRequest(IReadOnlyList<VOEmployeeTeam> teams, IBasePrice price, int days)
    : BasePaymentRequest(price)
{
    public override string CommandName => "extendAllEmployeeContracts";

    protected override IEnumerable<IBasePrice> PricesNow => [WageQuote.ToExtend(teams, days).Price];

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        foreach (var team in teams) team.Extend(days);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.ContractExtended(teams.Count, days));
        Bus.Publish(new EmployeesChangedMessage(this));
        Bus.Publish(new CloseCurrentWindowMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        // The ids keep the order of the teams, and one number of days holds for them all.
        data.Add("employee_team_instance_ids", teams.Select(static team => team.Id).ToList());
        data.Add("days", days);
    }
}
