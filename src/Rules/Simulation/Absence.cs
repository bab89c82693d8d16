namespace Halvorn.Fennic.Rules.Simulation;

/// <summary>How long a park went on by itself since it was last reckoned.</summary>
public static class Absence
{
    /// <summary>Nobody is missed for more than a day.</summary>
    public const int LongestSeconds = 86400;

    /// <summary>Up to here, park and player were only between two refreshes.</summary>
    private const int ShortestSeconds = 120;

    /// <summary>The time away in whole minutes, given in seconds. A clock that was set back counts as no time.</summary>
    public static int Seconds(double passed) => (int)Math.Clamp(passed, 0, LongestSeconds) / 60 * 60;

    /// <summary>Up to when a park has been reckoned afterwards, in Unix seconds. What is short of a minute counts the next time.</summary>
    public static long ReckonedUntil(long before, long now) => now - Math.Max(0, now - before) % 60;

    public static bool WasAway(int seconds) => seconds > ShortestSeconds;
}
