namespace Halvorn.Fennic.Rules.Videos;

/// <summary>How many videos count, and what their points are worth.</summary>
public static class VideoAllowance
{
    /// <summary>The constants that say how many a day allows: of those that bring a point, and of those that a feature offers.</summary>
    public const string Daily = "videoads_daily", Bonus = "bonus_videoads_daily";

    public const string PointsPerPremium = "videos_per_premium";

    /// <summary>Counted from each video, not by the calendar.</summary>
    public static readonly TimeSpan Day = TimeSpan.FromHours(24);

    public static bool StillCounts(TimeSpan age) => age <= Day;

    public static int PremiumFor(int points, int pointsPerPremium) => pointsPerPremium > 0 ? points / pointsPerPremium : 0;
}
