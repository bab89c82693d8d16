namespace Halvorn.Fennic.Rules.Economy;

/// <summary>What is left of a price.</summary>
public static class Discounts
{
    /// <param name="amount">Without discount.</param>
    /// <param name="percent">What is still to be paid. It is never nothing, unless the price was.</param>
    public static long Apply(long amount, int percent) => Math.Max(Math.Min(1, amount), amount * percent / 100);

    /// <summary>Things can't be paid by halves: what is begun counts whole.</summary>
    public static long ApplyToThings(long amount, int percent) => (amount * percent + 99) / 100;
}
