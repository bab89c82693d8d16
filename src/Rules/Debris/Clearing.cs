using Halvorn.Fennic.Rules.Construction;

namespace Halvorn.Fennic.Rules.Debris;

/// <summary>What it costs not to wait until debris is gone.</summary>
public static class Clearing
{
    /// <summary>The name of the price of one hour.</summary>
    public const string AccelerateOption = "accelerate_clean_debris";

    /// <summary>What is paid of the single prices when a whole park is cleared at once.</summary>
    public const int PercentForAll = 90;

    /// <summary>By the hour, as on a building site.</summary>
    public static long PriceToAccelerate(long priceOfHour, long remainingSeconds) =>
        BuildTimes.PriceToFinish(priceOfHour, remainingSeconds);

    /// <summary>In diamonds, rounded up.</summary>
    public static long PriceOfAll(IEnumerable<(long PriceOfLayer, int Layers)> piles) =>
        (piles.Sum(static pile => pile.PriceOfLayer * pile.Layers) * PercentForAll + 99) / 100;
}
