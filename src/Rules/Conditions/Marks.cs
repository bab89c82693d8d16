namespace Halvorn.Fennic.Rules.Conditions;

/// <summary>What the conditions count that compare a number with a mark.</summary>
public static class Marks
{
    /// <returns>The whole target as long as the balance is on the right side of it, and otherwise nothing.</returns>
    public static long OfBalance(long balance, CompareType side, long target) =>
        (side == CompareType.LessThan ? balance <= target : balance >= target) ? Math.Max(1, target) : 0;

    /// <param name="level">The player's.</param>
    /// <param name="gained">His experience since he has reached it.</param>
    /// <param name="span">From there to the next one.</param>
    /// <param name="wanted">The level that is asked for, and the share of the way through it.</param>
    public static bool IsLevelShareReached(int level, long gained, long span, (int Level, int Percent) wanted) =>
        level == wanted.Level ? span <= 0 || MathF.Floor((float)gained / span * 100) >= wanted.Percent : level > wanted.Level;
}
