/*
 * Ties the general preloading to rewarded videos, and passes on the rewards that the source
 * reports.
 */
namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>Loads and shows the videos that bring the player something.</summary>
public class RewardedVideoAdHandler(IAdSource source, PreloadStrategy strategy) : PreloadAdHandler<RewardedVideoAd>(source, strategy)
{
    public event Action<AdPlacement, AdInfo>? EventRewardedVideoAd;

    /// <summary>
    /// Not the same text as RewardedVideoAd.UnitName, against which the reports are matched.
    /// </summary>
    public override string AdUnit => "rewardedvideo";

    protected override RewardedVideoAd SpawnAd(string placementId) => new(Source, placementId, IsLoaded);

    /// <summary>
    /// Leaves the timing of loads to the handler's strategy, and is set before the handler
    /// subscribes.
    /// </summary>
    protected override void InitializeInternal() => Source.ManualLoading = true;

    protected override void SubscribeEvents()
    {
        base.SubscribeEvents();
        Source.Rewarded += OnRewarded;
    }

    protected override void UnsubscribeEvents()
    {
        base.UnsubscribeEvents();
        Source.Rewarded -= OnRewarded;
    }

    private void OnRewarded(AdPlacement placement, AdInfo info) => EventRewardedVideoAd?.Invoke(placement, info);
}
