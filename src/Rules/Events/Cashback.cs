namespace Halvorn.Fennic.Rules.Events;

/// <summary>Gives back a part of the diamonds that were spent during an event.</summary>
public static class Cashback
{
    /// <summary>The greatest one that is reached; of equal ones the first.</summary>
    /// <param name="tiers">In any order.</param>
    /// <param name="spent">Diamonds since the event has begun.</param>
    /// <returns>None if even the least is not reached.</returns>
    public static T? Reached<T>(IEnumerable<T> tiers, Func<T, long> thresholdOf, long spent) where T : class =>
        tiers.Where(tier => thresholdOf(tier) <= spent).MaxBy(thresholdOf);

    /// <summary>What has begun counts as a whole one.</summary>
    public static long Gain(long spent, int percent) => Math.Max(0, (spent * percent + 99) / 100);
}
