namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>A video between two things that the player does. It brings him nothing.</summary>
public class InterstitialAd(IAdSource source, string placementId, bool preloaded) : PreloadedVideoAd(source, placementId, preloaded)
{
    public const string UnitName = "interstitial";

    public override string AdUnitName => UnitName;
}
