namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>Loads and shows the videos without a reward.</summary>
public class InterstitialAdHandler(IAdSource source, PreloadStrategy strategy) : PreloadAdHandler<InterstitialAd>(source, strategy)
{
    public override string AdUnit => "interstitial";

    protected override InterstitialAd SpawnAd(string placementId) => new(Source, placementId, IsLoaded);
}
