/*
 * Shows, updates or hides one pin according to the player's video infos and whether the feature is
 * unlocked. Init subscribes to the messages and to the infos, and each of them but a change of
 * infos leads straight to UpdatePin. Dispose undoes both kinds of subscription.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Keeps the pin of the daily videos over the player's park, once they are open to him.</summary>
public class VideoAdPinProvider : PinProvider
{
    private readonly PinConfig adPin = new("show_ad_pin", PinBaseType.VideoAdPin) { IconName = Icons.VIDEO_ADS, RemoveOnClick = false };
    private readonly List<MessageSubscriptionToken> tokens = [];
    private IUserAdInfos? adInfo;

    private static IAdsManager Ads => ServiceLocator.GetService<IAdsManager>();

    public override float GetOffsetX() => 0;

    public override float GetOffsetY() => 0;

    public override void PinClicked(PinConfig config)
    {
        if (config == adPin) Ads.ShowAdsOverview();
    }

    protected override void Init()
    {
        base.Init();
        tokens.Add(MessageBus.Subscribe<AddAdVideoButtonMessage>(message => ListenTo(message.Data)));
        tokens.Add(MessageBus.Subscribe<UnlockedObjectMessage>(_ => UpdatePin()));
        tokens.Add(MessageBus.Subscribe<ParkSwitchedMessage>(_ => UpdatePin()));
        Ads.PinProvider = this;
        ListenTo(Ads.AdInfos);
        // The scene around the park, and this with it, is made anew while the player arrives.
        UpdatePin();
    }

    protected override void Dispose()
    {
        base.Dispose();
        ListenTo(null);
        foreach (var token in tokens) token.Dispose();
    }

    /// <summary>
    /// Leaves the old infos before it takes the new ones, so only one object at a time calls
    /// UpdatePin. Null just unsubscribes, as Dispose needs. The pin itself isn't touched here.
    /// </summary>
    private void ListenTo(IUserAdInfos? infos)
    {
        adInfo?.EventVideosChanged -= UpdatePin;
        adInfo = infos;
        adInfo?.EventVideosChanged += UpdatePin;
    }

    /// <summary>The pin follows its time by itself.</summary>
    private void UpdatePin()
    {
        // Messages can come before there are infos or the player's own park is ready; the call is
        // then dropped, and a later one sets the pin.
        if (adInfo is null || InstanceManager.Own is not { ParkManager.IsInitialized: true }) return;

        // Null stands for a video that can be watched now, otherwise the pin gets the time of the
        // next.
        adPin.Data = adInfo.AdAvailable ? null : adInfo.NextAdTime;
        if (ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.VideoAds)) ShowPin(adPin);
        else HidePin(adPin);
    }
}
