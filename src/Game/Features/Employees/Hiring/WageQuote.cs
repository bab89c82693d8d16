using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>What teams cost together for the length of a contract.</summary>
/// <param name="Price">One for each currency that their wages are in.</param>
/// <param name="PercentOff">What the player saves. Where an event favours only some of them, that is what the contract takes off.</param>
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
        var (wages, modifiers) = (new Wages(days, extends, teams.Count, Home.Constants), ModifierProvider.Current);
        var percents = teams.Select(team => wages.PercentOffFor(team.Profession, modifiers)).Distinct().ToList();
        var prices =
            from team in teams
            group team by team.Price.Currency into paidIn
            select new VOPrice(
                paidIn.Sum(team => wages.Of(team.Price.Amount, team.Profession, modifiers)), paidIn.Key,
                minLevel: extends ? 0 : paidIn.Max(static team => team.Price.MinLevel));
        IBasePrice[] all = [.. prices];
        return new(all is [var only] ? only : new VOCompositePrice(all), percents is [var same] ? same : wages.PercentOff);
    }
}
