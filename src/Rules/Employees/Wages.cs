using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Rules.Employees;

/// <summary>What teams cost together for the length of a contract.</summary>
/// <param name="teams">All that are paid for at once.</param>
/// <param name="days">The contract's length.</param>
/// <param name="extends">It goes on with contracts that there are.</param>
/// <param name="modifiers">What holds for the player.</param>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class Wages(
    IReadOnlyList<DailyWage> teams, int days, bool extends, ActiveModifiers modifiers, Func<string, double> constants)
{
    /// <summary>What a contract of this length takes off the wages.</summary>
    private readonly int ofContract = DiscountOf(days, extends, teams.Count > 1) is { } discount ? (int)constants(discount) : 0;

    /// <summary>What the player saves. Where an event favours only some of the teams, that is what the contract takes off.</summary>
    public int PercentOff => teams.Select(PercentOffFor).Distinct().ToList() is [var same] ? same : ofContract;

    /// <summary>One for each currency that the wages are in. Who is there already stays at any level of the player.</summary>
    public IEnumerable<(long Amount, Currency Currency, int MinLevel)> Sums =>
        from team in teams
        group team by team.Currency into paidIn
        select (paidIn.Sum(Of), paidIn.Key, extends ? 0 : paidIn.Max(static team => team.MinLevel));

    private long Of(DailyWage team)
    {
        var full = team.Amount * days;
        return (long)MathF.Floor(full + full / -100f * PercentOffFor(team));
    }

    /// <returns>The contract's discount, or that of an event if it is larger.</returns>
    private int PercentOffFor(DailyWage team) => modifiers.WageReduction(ProfessionOf(team.First), ofContract);

    /// <summary>The name of the constant. A week costs the same whether it is the first or one more.</summary>
    private static string? DiscountOf(int days, bool extends, bool together)
    {
        if (days < Contract.Lengths[0] && !extends) return null;
        var length = Contract.Lengths.LastOrDefault(length => length <= days, Contract.Lengths[0]);
        var kind = extends || together || length == Contract.Lengths[0] ? "employee_extend_discount" : "employee_discount";
        return $"{kind}_{length}_days{(together ? "_all" : "")}";
    }

    private static string ProfessionOf(string template) => template[(template.IndexOf('_') + 1)..];
}
