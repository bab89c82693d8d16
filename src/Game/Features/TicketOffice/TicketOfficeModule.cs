/*
 * Shows a pin over the ticket office when its till is worth emptying, and collects the money by
 * pin, menu button or drag. All three go through CollectMoney, which either offers a video or
 * calls Collect directly. Collect runs the command and then refreshes the pin and the forecast of
 * the full till. That forecast is renewed on every simulation step and also sets the time of the
 * push notification.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Stores.Tills;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Progress.ZazLevels;
using Halvorn.Fennic.Rules.TicketOffice;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Features.TicketOffice;

/// <summary>Calls the player to the till of his ticket office and lets him empty it, with a bonus if he watches a video.</summary>
public class TicketOfficeModule(BuildingDataProvider building, PinModule pinModule, IMessageBus bus)
    : IGameEntityModule, IContextMenuButtonProvider, IContextMenuProvider, ISimulationListener, IPinActionHandler, IUpgradeBonusHandler,
        IEntityDragOverHandler, IPushNotificationProvider
{
    private readonly TillPins pins =
        new(pinModule, "money_pin", static pin => (pin.Depth, pin.OffsetY, pin.ClickSound) = (2, 72, Takings.Sound));

    public virtual GameEntity Owner { get; set; } = null!;
    public VOTicketOffice TicketOfficeData => building.Data.TicketOfficeInfo!;

    public virtual bool AvoidContextMenuWhenHandled => false;
    public virtual Type ContextMenu => typeof(TicketOfficeContextMenu);

    private static ISettings Settings => ServiceLocator.GetService<ISettingsManager>().Settings;
    private static IPushNotificationsManager? Notes => ServiceLocator.GetService<IPushNotificationsManager>();

    private static bool IsOpen(UnlockableFeature feature) => ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(feature);

    public void CollectMoney()
    {
        // Only whole coins can be taken, so less than one is left alone.
        if (TicketOfficeData.Money < 1) return;
        // The bonus is worked out beforehand because the popup shows it, and because one of less
        // than a coin is not worth a question.
        var bonus = Admission.VideoBonus(Takings.Whole(TicketOfficeData.Money), Const.Get(Admission.VideoShare));
        // Who still learns what a till is gets his coins without being asked for anything.
        if (bonus >= 1 && !Settings.HideCollectTicketOfficeWatchVideoPopup && IsOpen(UnlockableFeature.VideoAds) &&
            ServiceLocator.GetService<IAdsManager>() is { } ads && ads.CanShowVideoAd() && ads.BonusAdInfos.AdAvailable)
            OfferVideo(ads, bonus);
        else Collect(videoWatched: false);
    }

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        yield return new()
        {
            Icon = Takings.Icon, ToolTip = Loca.Get("collect_money"), Enabled = TicketOfficeData.Money > 1,
            ClickDelegate = _ => CollectMoney(),
        };
        if (!IsOpen(UnlockableFeature.ZazLevel)) yield break;
        yield return new()
        {
            Icon = "crown", ToolTip = Loca.Get("task_zoo_rank"),
            ClickDelegate = _ => ServiceLocator.GetService<IZazLevelManager>().ShowWindow(),
        };
    }

    public virtual void AdvanceSimulation(ParkState state) => ForetellFullTill();

    public virtual void UpdateSimulation()
    {
        var (money, cap) = (TicketOfficeData.Money, TicketOfficeData.MaxMoney);
        // The pin appears from a percentage of the cap on. With a cap of 500 and 20 percent that
        // is 100 coins.
        pins.Show(money, cap, money >= cap / 100f * Const.Get("ticket_office_show_pin_percentage"), isFull: money >= cap);
    }

    public virtual void CommitPinAction(PinConfig config)
    {
        // The building may have pins of other features, and those must not empty the till.
        if (pins.Contains(config)) CollectMoney();
    }

    /// <summary>
    /// Only the cap rises, and the money in the till stays as it is. Each call adds again, so a
    /// bonus must be applied once.
    /// </summary>
    public virtual void ApplyBonus(VOUpgradeBonusTemplate bonus) => TicketOfficeData.MaxMoney += bonus.AddedMoneyCap;

    public virtual void HandleDragOver(object? dragged)
    {
        // Lets the player sweep over several tills with one drag. Other dragged things are
        // ignored.
        if (dragged is CollectMoneyPin) CollectMoney();
    }

    public virtual void CancelNotifications() => Notes?.CancelNotification(PushNotificationType.TicketOfficeFull, null);

    private void OfferVideo(IAdsManager ads, int bonus)
    {
        // Closing the popup in any way but through the video button collects the plain amount, so
        // the player doesn't lose the collection by saying no.
        var offer = new CollectTicketOfficeBonusMoneyNotificationData(bonus)
        {
            OnAbort = () => Collect(videoWatched: false),
            // Who sweeps over all tills goes on, and is asked when he has let go.
            AdditionalFlags = ServiceLocator.GetService<IInputManager>().IsDefaultInputMode()
                ? PopupFlag.NotDefaultInputMode : PopupFlag.Default,
        };
        var watch = new NotificationButton(Loca.Get("popup_button_collect_ticket_office_money_show_video"), _ =>
        {
            // Without this the closing popup would empty the till before the video has ended, and
            // Collect would find nothing to add the bonus to.
            offer.OnAbort = null;
            // The second callback collects too, so a video that brings no reward still gives the
            // plain coins.
            ads.ShowVideoAd(() => Collect(videoWatched: true), () => Collect(videoWatched: false));
        });
        bus.Show(new ShowPopupMessage(this, typeof(CollectTicketOfficeBonusMoneyNotification), [watch], offer));
    }

    /// <summary>
    /// Popup and video both call back later, when the till may have been emptied by another way or
    /// the module may have lost its owner. So the conditions are checked again here.
    /// </summary>
    private void Collect(bool videoWatched)
    {
        // A video takes its time.
        if (Owner is null || TicketOfficeData.Money < 1) return;
        new CollectTicketOfficeCommand(building, videoWatched).Execute();
        // The pin and the forecast would otherwise show the old amount until the next update.
        UpdateSimulation();
        ForetellFullTill();
    }

    private void ForetellFullTill()
    {
        // The time left is the free room divided by the income of a second. With 600 coins of room
        // and 2 coins a second the till is full in 300 seconds. Without visitors there is no
        // finish time, which also avoids dividing by zero and announces nothing.
        var perSecond = Const.Get(Admission.Rate) * ServiceLocator.GetService<IVisitorManager>().CurrentVisitors;
        pins.Progress.FinishTime = perSecond <= 0 ? null
            : new(EpochTime.NOW().ToLong() + (long)((TicketOfficeData.MaxMoney - TicketOfficeData.Money) / perSecond));
        if (pins.Progress.FinishTime is { } full) Announce(full);
    }

    private static void Announce(EpochTime full)
    {
        // Stops when there is no notification service or it may not send anything.
        if (Notes is not { } notes || !notes.MaySendNotifications()) return;
        // The first template supplies the words, and without one nothing is sent.
        if (notes.GetTemplatesById("push_notification_ticket_office") is not [var words, ..]) return;
        notes.SendNotification(
            new(Loca.Get(words.TitleKey), Loca.Get(words.TextKey), full.DateTime, PushNotificationType.TicketOfficeFull, null)
            { LargeIconName = words.Icon });
    }
}
