/*
 * Offers videos, plays them and keeps the player's video allowances. A login creates the two info
 * objects, and simulation ticks let them expire their tracked videos. ShowVideoAd starts Watch as
 * a coroutine, which waits until the ad is no longer the current one and then calls one of the two
 * callbacks. DeInitializeSelf changes the run number, which keeps a video that is still playing
 * from calling back.
 */
using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Integrations.Consent;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Videos;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Integrations.Videos;

/// <inheritdoc cref="IAdsManager"/>
public sealed class AdManager : InitializableService, IAdsManager
{
    private readonly ICoroutineStarter routines;
    private UserAdInfos? userAdInfos;
    private BonusAdInfos? bonusAdInfos;

    /// <summary>A video that outlasts its run brings nothing in the next.</summary>
    private int run;

    public AdManager(IMessageBus messageBus, ICoroutineStarter routines) : base(messageBus)
    {
        this.routines = routines;
        messageBus.Subscribe<UserDataReceivedMessage>(message => OnLogin(message.UserData));
    }

    public override int PriorityNum => 3;
    /// <summary>
    /// Null until the first login, in spite of its type. The same goes for BonusAdInfos and for
    /// what RedeemVideoPoints hands on.
    /// </summary>
    public IUserAdInfos AdInfos => userAdInfos!;
    public IBonusAdInfos BonusAdInfos => bonusAdInfos!;
    public VideoAdPinProvider? PinProvider { get; set; }

    private static VideoAdService AdService => PublisherServices.GetService<VideoAdService>();

    public bool CanShowVideoAd() => true;

    public void ShowVideoAd(Action? onSuccess, Action? onFailure) => routines.StartCoroutine(Watch(onSuccess, onFailure));

    public void ShowAdsOverview() => Bus.Publish(new Navigate(this, typeof(AdsOverviewWindow)));

    public void RedeemVideoPoints() => new RedeemVideoPointsCommand(userAdInfos!).Execute();

    protected override void InitializeSelf()
    {
        // Declared before the subscription so that the handler can dispose of its own token. The
        // preload is therefore tried only the first time that the loading screen hides.
        MessageSubscriptionToken? loading = null;
        loading = Bus.Subscribe<LoadingScreenHiddenMessage>(_ =>
        {
            loading!.Dispose();
            if (AdService is { HasConsent: true, AdReady: false, IsShowingAd: false }) AdService.PreloadAd();
        });
        AddSubscribtionForCleanup(loading);
        AddSubscribtionForCleanup(Bus.Subscribe<SimTickMessage>(_ =>
        {
            // A tick may come before the login, when there is nothing to expire yet.
            userAdInfos?.ExpireTrackedVideos();
            bonusAdInfos?.ExpireTrackedVideos();
        }));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => run++;

    /// <summary>
    /// Each login replaces both objects. They have to exist before the message is published,
    /// because it carries userAdInfos to the button.
    /// </summary>
    private void OnLogin(GetUserResponse user)
    {
        AdService.UpdateUserId(user.Id.Value);
        userAdInfos = new(user.VideoAds, user.VideoAdPoints, (int)Const.Get(VideoAllowance.Daily));
        bonusAdInfos = new(user.BonusVideoAds, (int)Const.Get(VideoAllowance.Bonus));
        Bus.Publish(new AddAdVideoButtonMessage(this, _ => OfferVideo(), userAdInfos));
    }

    /// <summary>
    /// The reward is given only through the success callback. A refusal, or a video that ends
    /// without a reward, does nothing.
    /// </summary>
    private void OfferVideo() => Bus.Show(new ShowTextMessage(
        this, Loca.Get("popup_want_to_play_video_desc"), Loca.Get("popup_want_to_play_video_title"), Icons.VIDEO_ADS,
        [
            new(Loca.Get("alert_button_no"), null),
            new(Loca.Get("alert_button_yes"), _ => ShowVideoAd(() => new ReceiveVideoAdRewardsCommand(this).Execute(), null)),
        ]));

    /// <summary>
    /// If the request is refused, ad stays null, the loop ends after one yield and onFailure is
    /// called. Otherwise the request's callback sets rewarded, and the choice is made once the ad
    /// has ended.
    /// </summary>
    private IEnumerator Watch(Action? onSuccess, Action? onFailure)
    {
        var (rewarded, began) = (false, run);
        var ad = AdService.RequestVideoAd(() => rewarded = true) ? AdService.CurrentAd : null;
        if (ad is not null)
        {
            // Set before the handler is added, so that the handler's false comes last.
            Bootstrap.DisablePause = true;
            ad.OnEnded(static _ => Bootstrap.DisablePause = false);
        }
        // Yields at least once, so neither callback comes before the coroutine has been resumed.
        do yield return null;
        while (ad is not null && AdService.CurrentAd == ad);

        // If began is 0 and the manager was shut down meanwhile, run is 1 and neither callback is
        // called.
        if (began == run) (rewarded ? onSuccess : onFailure)?.Invoke();
    }
}
