/*
 * Keeps the times of watched videos and derives from them how many are left. Old times are struck
 * off only when ExpireTrackedVideos runs, so until then they still count.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Videos;

namespace Halvorn.Fennic.Integrations.Videos;

/// <inheritdoc cref="IBonusAdInfos"/>
public class BonusAdInfos(IEnumerable<EpochTime>? watched, int maxVideos) : IBonusAdInfos
{
    public event Action? EventVideosChanged;

    public int MaxVideos { get; set; } = maxVideos;
    /// <summary>
    /// Falls below zero if the allowance is lowered: 6 videos against 5 give -1, and none is
    /// available.
    /// </summary>
    public int VideosLeft => MaxVideos - TrackedVideos.Count;
    public bool AdAvailable => VideosLeft > 0;

    /// <summary>Its videos are watched for what a feature offers.</summary>
    protected virtual bool ForBonus => true;

    /// <summary>The oldest first.</summary>
    protected List<EpochTime> TrackedVideos { get; } = [.. watched ?? []];

    public virtual void VideoWatched()
    {
        // Added before the expiry, which raises the change event, so that listeners see the new
        // count.
        TrackedVideos.Add(EpochTime.NOW());
        ExpireTrackedVideos();
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.VideoWatched(ForBonus));
    }

    public void ExpireTrackedVideos()
    {
        var now = EpochTime.NOW().DateTime;
        TrackedVideos.RemoveAll(time => !VideoAllowance.StillCounts(now - time.DateTime));
        OnVideosChanged();
    }

    protected void OnVideosChanged() => EventVideosChanged?.Invoke();
}
