namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Shows videos that bring the player something. Where there is no such service, none are offered.</summary>
public interface IAdsManager
{
    IBonusAdInfos BonusAdInfos { get; }

    bool CanShowVideoAd();

    /// <param name="onSuccess">It was watched to its end.</param>
    /// <param name="onFailure">It was broken off, or there was none.</param>
    void ShowVideoAd(Action? onSuccess, Action? onFailure);
}
