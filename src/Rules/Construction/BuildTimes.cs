using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Rules.Construction;

/// <summary>How long building takes, and what it costs not to wait.</summary>
public static class BuildTimes
{
    /// <summary>The constant that says how many minutes a video saves.</summary>
    public const string VideoMinutes = "bonus_video_ad_acceleration_time_minutes";

    private const int Hour = 3600;

    /// <summary>In seconds. The premium account does nothing for stores, and for what has no type, as enclosures.</summary>
    /// <param name="usual">What its template says.</param>
    /// <param name="buildingType">What it is for.</param>
    /// <param name="modifiers">What holds for the player.</param>
    public static int Duration(int usual, string? buildingType, ActiveModifiers modifiers) =>
        buildingType is null or "store" ? usual : modifiers.Lowered(Perk.ConstructionTime, usual);

    /// <summary>The name of the price of one hour.</summary>
    /// <param name="kind">"Building" or "Enclosure".</param>
    public static string BuyOption(string kind) => $"finish_{kind.ToLowerInvariant()}_base";

    /// <summary>Each hour that has begun is paid.</summary>
    public static long PriceToFinish(long priceOfHour, long remainingSeconds) =>
        priceOfHour * ((Math.Max(0, remainingSeconds) + Hour - 1) / Hour);
}
