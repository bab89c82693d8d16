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
    /// <param name="premiumSaving">What the account takes off.</param>
    public static int Duration(int usual, string? buildingType, int premiumSaving = 0) =>
        buildingType is null or "store" ? usual : Math.Max(0, usual - premiumSaving);

    /// <summary>The name of the price of one hour.</summary>
    /// <param name="kind">"Building" or "Enclosure".</param>
    public static string BuyOption(string kind) => $"finish_{kind.ToLowerInvariant()}_base";

    /// <summary>Each hour that has begun is paid.</summary>
    public static long PriceToFinish(long priceOfHour, long remainingSeconds) =>
        priceOfHour * ((Math.Max(0, remainingSeconds) + Hour - 1) / Hour);

    /// <summary>What is counted when one is finished, in whichever way.</summary>
    public static string FinishedStatistic(string template) => $"{template}_finished";
}
