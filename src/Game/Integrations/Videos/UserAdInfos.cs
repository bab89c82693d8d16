/*
 * Adds points to the tracked videos: each one watched gives a point, and later writes to
 * VideoPoints run OnVideosChanged.
 */
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Videos;

namespace Halvorn.Fennic.Integrations.Videos;

/// <inheritdoc cref="IUserAdInfos"/>
public class UserAdInfos(IEnumerable<EpochTime>? watched, int videoPoints, int maxVideos) : BonusAdInfos(watched, maxVideos), IUserAdInfos
{
    public int VideoPoints
    {
        get;
        set
        {
            field = value;
            OnVideosChanged();
        }
    } = videoPoints;

    /// <summary>
    /// Doesn't tell whether a video is allowed now; AdAvailable does. With a Day of 86400 seconds,
    /// videos at 1000 and 5000 give 87400.
    /// </summary>
    public EpochTime NextAdTime =>
        TrackedVideos is [var oldest, ..] ? new(oldest.ToLong() + (long)VideoAllowance.Day.TotalSeconds) : EpochTime.NOW();

    protected override bool ForBonus => false;

    public override void VideoWatched()
    {
        base.VideoWatched();
        VideoPoints++;
    }
}
