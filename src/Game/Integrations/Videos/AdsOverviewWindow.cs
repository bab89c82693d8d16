/*
 * Shows the player's video points and either a button for the next video or the time until it.
 * Init subscribes to the counts and starts the timer, and DeInit unsubscribes. A change of the
 * counts redraws everything through Refresh, while a tick only updates the button, the advisor and
 * the countdown.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Videos;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Shows the points of the daily videos on their way to a diamond, and offers the next video.</summary>
public sealed class AdsOverviewWindow : BaseWindow
{
    public Button RedeemButton = null!, WatchButton = null!;
    public ProgressBar WatchProgress = null!;
    public Text RedeemDesc = null!, AdvisorText = null!, TimerText = null!;
    public SceneObject TimerBase = null!, RedeemEffect = null!;

    private IAdsManager manager = null!;
    private IUserAdInfos adInfos = null!;

    /// <summary>
    /// The reward command runs only after a video watched to its end. Nothing is done on failure,
    /// hence the null.
    /// </summary>
    [Operation]
    public void WatchVideo() => manager.ShowVideoAd(() => new ReceiveVideoAdRewardsCommand(manager).Execute(), null);

    [Operation]
    public void RedeemWatches() => manager.RedeemVideoPoints();

    protected override void registerServices()
    {
        base.registerServices();
        manager = Services.GetService<IAdsManager>();
    }

    protected override void Init()
    {
        base.Init();
        // Kept in a field because the manager has another object after each login, and DeInit must
        // unsubscribe from the one used here.
        adInfos = manager.AdInfos;
        adInfos.EventVideosChanged += Refresh;
        Refresh();
        StartTimer(1);
    }

    /// <summary>The next video is offered on the second, although the oldest is only struck off with the next minute.</summary>
    protected override void OnTimerTick()
    {
        // With 90 seconds left the button is hidden and the countdown shown; at 0 they change
        // places.
        var wait = adInfos.AdAvailable ? 0 : adInfos.NextAdTime.GetRemainingSeconds();
        (WatchButton.Object.ActiveSelf, TimerBase.ActiveSelf) = (wait == 0, wait > 0);
        AdvisorText.Content = Loca.Get(wait == 0 ? "window_ads_ad_available" : "window_ads_no_ad_available");
        if (wait > 0) TimerText.Content = Loca.Get("next_video_ad_timer", "time", DateUtils.timeSpanString(wait));
    }

    protected override void DeInit()
    {
        base.DeInit();
        adInfos.EventVideosChanged -= Refresh;
    }

    private void Refresh()
    {
        var required = (int)Const.Get(VideoAllowance.PointsPerPremium);
        WatchProgress.UpdateCurrentAndMaxAmount(adInfos.VideoPoints, required);
        RedeemButton.Interactable = RedeemEffect.ActiveSelf = VideoAllowance.PremiumFor(adInfos.VideoPoints, required) > 0;
        RedeemDesc.Content = Loca.Get("window_ads_redeem_description", "requiredads", StringUtils.FormatNumber(required));
        // Brings button and countdown up to date at once, instead of at the next tick.
        OnTimerTick();
    }
}
