namespace Halvorn.Fennic.Rules.Economy;

/// <summary>Reckons with whole percents. Fractions are dropped.</summary>
public static class PercentUtil
{
    public static long GetPercent(long baseAmount, long percent) => baseAmount * percent / 100;

    /// <summary>What is above the base: 100 for 150 percent of 200.</summary>
    public static long GetBonusOnly(long baseXp, long percent) => GetPercent(baseXp, percent) - baseXp;
}
