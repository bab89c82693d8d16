using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Rules.Employees;

/// <summary>What teams cost for the length of a contract.</summary>
/// <param name="days">Its length.</param>
/// <param name="extends">It goes on with a contract that there is.</param>
/// <param name="teams">How many are paid for together.</param>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class Wages(int days, bool extends, int teams, Func<string, double> constants)
{
    /// <summary>What a contract of this length takes off the wages.</summary>
    public int PercentOff { get; } = DiscountOf(days, extends, teams > 1) is { } discount ? (int)constants(discount) : 0;

    /// <param name="first">The template of a team's first member. Events that make a profession cheaper go by it.</param>
    /// <param name="modifiers">What holds for the player.</param>
    /// <returns>The contract's discount, or that of an event if it is larger.</returns>
    public int PercentOffFor(string first, ActiveModifiers modifiers) => modifiers.WageReduction(ProfessionOf(first), PercentOff);

    /// <param name="perDay">What the team costs for one day.</param>
    /// <param name="first">The template of its first member.</param>
    /// <param name="modifiers">What holds for the player.</param>
    public long Of(long perDay, string first, ActiveModifiers modifiers)
    {
        var full = perDay * days;
        return (long)MathF.Floor(full + full / -100f * PercentOffFor(first, modifiers));
    }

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
