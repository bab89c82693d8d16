namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>Loads and shows the ads of one kind. It reports on the main thread.</summary>
public interface IAdSource
{
    event Action<AdInfo>? Ready, Opened, Closed;
    event Action<AdError>? LoadFailed;
    event Action<AdError, AdInfo>? ShowFailed;

    /// <summary>Comes before <see cref="Closed"/>, for an ad that has a reward and was watched to its end.</summary>
    event Action<AdPlacement, AdInfo>? Rewarded;

    /// <summary>It loads only when it is asked to.</summary>
    bool ManualLoading { get; set; }

    void Load();
    void Show(string placementId);
}
