/*
 * Adds a reward to the preloaded ad, which listeners receive together with the placement it was
 * earned for.
 */
namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>A video that brings something to whoever watches it to its end.</summary>
public class RewardedVideoAd : PreloadedVideoAd
{
    public const string UnitName = "rewarded_video";

    private readonly OneTimeEvent<Ad, AdPlacement> reward = new();

    public RewardedVideoAd(IAdSource source, string placementId, bool preloaded) : base(source, placementId, preloaded) =>
        source.Rewarded += InvokeReward;

    public override string AdUnitName => UnitName;

    /// <summary>
    /// Call it first in a chain, because the inherited methods return a base type without it.
    /// </summary>
    public RewardedVideoAd OnReward(Action<Ad, AdPlacement>? listener)
    {
        reward.Add(listener);
        return this;
    }

    protected override void End()
    {
        // The source must report the reward before the closing, which leads here.
        Source.Rewarded -= InvokeReward;
        base.End();
    }

    private void InvokeReward(AdPlacement placement, AdInfo info)
    {
        if (IsThisAd(info)) reward.Invoke(this, placement);
    }
}
