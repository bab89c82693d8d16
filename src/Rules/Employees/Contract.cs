namespace Halvorn.Fennic.Rules.Employees;

/// <summary>The time for which a team is hired. All moments are in Unix seconds.</summary>
public static class Contract
{
    public const int SecondsPerDay = 86400;

    /// <summary>The days that a team can be hired for.</summary>
    public static IReadOnlyList<int> Lengths { get; } = [7, 30, 90];

    public static long EndOf(int days, long now) => now + (long)days * SecondsPerDay;

    /// <summary>More days follow those that are left.</summary>
    public static long Extended(long end, long now, int days) => EndOf(days, Math.Max(end, now));
}
