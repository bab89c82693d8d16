using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>What teams cost together for the length of a contract.</summary>
/// <param name="Price">One for each currency that their wages are in.</param>
/// <param name="PercentOff">What the player saves.</param>
public sealed record WageQuote(IBasePrice Price, int PercentOff)
{
    /// <summary>To keep teams that the player has.</summary>
    public static WageQuote ToExtend(IReadOnlyList<VOEmployeeTeam> teams, int days)
    {
        var templates = ServiceLocator.GetService<IEmployeeManager>().TeamTemplates;
        return For([.. teams.Select(team => templates.GetTemplate($"{team.EmployeesTeamId}")!)], days, extends: true);
    }

    public static WageQuote For(IReadOnlyList<VOEmployeeTeamTemplate> teams, int days, bool extends)
    {
        var wages = new Wages([.. teams.Select(static team => team.DailyWage)], days, extends, ModifierProvider.Current, Const.Number);
        IBasePrice[] prices = [.. wages.Sums.Select(static sum => new VOPrice(sum.Amount, sum.Currency, minLevel: sum.MinLevel))];
        return new(prices is [var only] ? only : new VOCompositePrice(prices), wages.PercentOff);
    }
}
