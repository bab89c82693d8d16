namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Shows videos that bring the player something, and counts them against what a day allows.</summary>
public interface IAdsManager
{
    /// <summary>From the first login on, and another at each.</summary>
    IUserAdInfos AdInfos { get; }

    /// <inheritdoc cref="AdInfos"/>
    IBonusAdInfos BonusAdInfos { get; }

    VideoAdPinProvider? PinProvider { get; set; }

    /// <summary>One of the two is called, once and in a later frame.</summary>
    /// <param name="onSuccess">It was watched to its end.</param>
    /// <param name="onFailure">It was declined or broken off, or there was none.</param>
    void ShowVideoAd(Action? onSuccess, Action? onFailure);

    void ShowAdsOverview();
    void RedeemVideoPoints();
    bool CanShowVideoAd();
}
