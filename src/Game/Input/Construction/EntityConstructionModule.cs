/*
 * Keeps a building site going from placement to opening. The completion time in the data is the
 * state that all else hangs on: while it is set the entity is a site, and null means it isn't one.
 * StartConstruction sets it, UpdateSimulation chooses the pin by the seconds left, and Finish
 * clears it, tidies up and tells the listeners. A click on the green pin goes through FinishIfDue
 * and FinishConstructionCommand back into Finish, while the other pin leads to the offer of a
 * video or a price.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rules.Construction;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>
/// Keeps its entity a building site until the time is over and the player has clicked on the pin. He can shorten the wait with a video, or
/// pay not to wait at all.
/// </summary>
/// <param name="commandBaseName">"Building" or "Enclosure": a part of the names of its commands.</param>
public sealed class EntityConstructionModule(
    IConstructionTemplate template, IConstructionData data, string commandBaseName, PinModule pinModule, IMessageBus bus)
    : IGameEntityModule, ISimulationListener, IContextMenuButtonProvider, IPinActionHandler, IContextMenuProvider,
        IGameEntityStateListener, IPushNotificationProvider
{
    private const string SiteState = "under_construction", SiteSound = "baustelle";
    private const string FinishIcon = "icon_bestaetigen", AccelerateIcon = "icon_fast_forward";
    private const int PinDepth = 20;

    private readonly PinConfig finishPin = new(FinishIcon, PinBaseType.GreenPin) { Depth = PinDepth };
    private readonly PinConfig acceleratePin = new(AccelerateIcon, PinBaseType.AccelerationPin) { Depth = PinDepth };

    /// <summary>
    /// Setting the owner also schedules the notification if the data already holds a completion
    /// time. The field has to be assigned first, because scheduling reaches the entity through
    /// Thing. Null is accepted, and then nothing is scheduled.
    /// </summary>
    public GameEntity Owner
    {
        get;
        set
        {
            field = value;
            if (value is not null) ScheduleNotification();
        }
    } = null!;

    public string CommandBaseName => commandBaseName;

    public EpochTime? CompletionTime => data.CompletionTime;

    public bool UnderConstruction => CompletionTime is not null;

    /// <summary>
    /// Zero has two meanings: the time is over, or there is no site at all. Whoever needs to tell
    /// them apart must ask UnderConstruction too.
    /// </summary>
    public long RemainingSeconds => CompletionTime?.GetRemainingSeconds() ?? 0;

    /// <summary>From 0 to 1.</summary>
    public float Progress => 1 - Math.Min(1, RemainingSeconds / (float)Math.Max(1, template.ConstructionTime));

    /// <summary>What it costs now not to wait any longer.</summary>
    public IPrice FinishPrice
    {
        get
        {
            // Worked out anew at each read from the seconds left at that moment, so a price kept
            // from earlier may no longer match. The currency is that of the buy option.
            var hour = ServiceLocator.GetService<IPaymentManager>().GetBuyOption(BuildTimes.BuyOption(commandBaseName));
            return new VOPrice(BuildTimes.PriceToFinish(hour.Amount, RemainingSeconds), hour.Currency);
        }
    }

    public bool AvoidContextMenuWhenHandled => !UnderConstruction;

    public Type ContextMenu => typeof(ConstructionContextMenu);

    internal ParkObjectDataProvider Thing => Owner.GetModule<ParkObjectDataProvider>()!;

    private static IPushNotificationsManager? Notifications => ServiceLocator.GetService<IPushNotificationsManager>();

    /// <summary>It has just been placed. What takes no time is finished at once.</summary>
    public void StartConstruction()
    {
        // Nothing is stored in this case, so no pin, sound or notification follows, and Finish
        // with its statistic and firework isn't run either.
        if (template.ConstructionTime <= 0) return;

        // From the very second that the command tells the server.
        var seconds = BuildTimes.Duration(
            template.ConstructionTime, (template as VOBuildingTemplate)?.BuildingType?.TypeString, ModifierProvider.Current);
        // This must come before the calls below, as the pins, the look and the notification all
        // read the completion time.
        data.CompletionTime = new(EpochTime.NOW().ToLong() + seconds);
        UpdateSimulation();
        PlaySound();
        ScheduleNotification();
        foreach (var listener in Owner.GetModules<IConstructionStateListener>()) listener.OnConstructionStarted();
    }

    public void UpdateSimulation()
    {
        // In other states the look is left to OnEntityStateChanged, so that a tick doesn't
        // interfere while the entity is being placed.
        if (Owner.CurrentState == GameEntityState.Default) UpdateVisualState();
        if (!UnderConstruction) return;

        acceleratePin.Data = CompletionTime;
        // With 1 second left the acceleration pin still shows; with 0 the green one takes its
        // place. The other pin is hidden in the same step, so the two don't stand side by side.
        var (shown, hidden) = RemainingSeconds < 1 ? (finishPin, acceleratePin) : (acceleratePin, finishPin);
        pinModule.HidePin(hidden);
        pinModule.ShowPin(shown);
    }

    public void AdvanceSimulation(ParkState state) { }

    /// <summary>It is no site any more, whatever time was left.</summary>
    public void Finish()
    {
        // Cleared first, because UpdateVisualState takes the site look away only when
        // UnderConstruction is false, and listeners that look at the module should find it
        // finished.
        data.CompletionTime = null;
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.ConstructionFinished(Thing.TemplateName));
        if (Owner.CurrentState == GameEntityState.Default) UpdateVisualState();
        pinModule.HidePin(acceleratePin);
        pinModule.HidePin(finishPin);
        CancelNotifications();
        TellFinished();
        bus.Publish(new FinishConstructionMessage(this, this));
        var middle = ParkHeights.OnSurface(Owner.Spatial.CenterCell.CenterWorldPos());
        bus.Publish(new EffectMessage(this, new ParticleVisualEffect(middle, Vector3.Zero, "3DFirework")));
    }

    /// <summary>Takes time off, and finishes it if none is left.</summary>
    public void Accelerate(float seconds)
    {
        CompletionTime?.Subtract(TimeSpan.FromSeconds(seconds));
        if (RemainingSeconds < 1) Finish();
        else ScheduleNotification();
    }

    /// <summary>Offers a video or the price; only the price where there are no videos.</summary>
    public void ShowAccelerationPopup()
    {
        // A missing ads manager gives null, which counts as no video, so the price is offered then
        // as well.
        if (ServiceLocator.GetService<IAdsManager>()?.CanShowVideoAd() != true)
        {
            BuyFinishConstruction();
            return;
        }

        bus.Show(new ShowPopupMessage(
            this, typeof(AccelerateEntityConstructionNotification), null, new AccelerateEntityConstructionNotificationData(this)));
    }

    public void BuyFinishConstruction()
    {
        if (Owner is null) return;
        // The time may run out while a popup is open. The player is then told so, and no payment
        // is requested.
        if (RemainingSeconds < 1)
        {
            bus.Show(new ShowTextMessage(
                this, Loca.Get("popup_buy_finish_construction_already_finished_text"),
                Loca.Get("popup_buy_finish_construction_already_finished_title"), "icon_attention"));
            return;
        }

        var request = new AccelerateConstructionRequest(this);
        // The payment request is carried out only in the callback of the confirmation popup;
        // opening the popup costs nothing.
        request.ShowConfirmationPopup(
            Loca.Get("finish_construction"), Loca.Get("finish_construction_popup_content"),
            _ => ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request), AccelerateIcon);
    }

    /// <summary>Asks whether it is to be opened, now that its time is over.</summary>
    public void ShowFinishPopup() => bus.Show(new ShowTextMessageYesNo(
        this, Loca.Get("popup_finish_enclosure_text"), Loca.Get("popup_finish_enclosure_title"), FinishIcon, _ => FinishIfDue(),
        checkForSufficientBalance: true));

    public void CommitPinAction(PinConfig config)
    {
        // Only the two pins of this module are acted on; a click on any other is ignored.
        if (config == finishPin) FinishIfDue();
        else if (config == acceleratePin) ShowAccelerationPopup();
    }

    public IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (!UnderConstruction) yield break;

        yield return new()
        {
            Icon = AccelerateIcon, ToolTip = Loca.Get("finish_construction"), Priority = (float)ContextMenuButtonPriority.Highest,
            MaxAmount = template.ConstructionTime, RemainingSeconds = RemainingSeconds, ClickDelegate = _ => ShowAccelerationPopup(),
        };
    }

    /// <summary>While it is moved, the player sees what it will be.</summary>
    public void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
    {
        // A finished entity gets here on each return to the default state, so
        // OnConstructionFinished has to bear being called repeatedly. Unlike Finish, this raises
        // no statistic and publishes no message.
        if (newState == GameEntityState.Default && !UnderConstruction) TellFinished();
        UpdateVisualState();
    }

    public void CancelNotifications() => Notifications?.CancelNotification(PushNotificationType.ConstructionFinished, Thing.Data.Id);

    internal static void PlaySound() => ServiceLocator.GetService<ISoundManager>().PlaySound(SiteSound);

    private void FinishIfDue()
    {
        // Checked again at the moment of the answer, since a popup may have stayed open meanwhile.
        // UnderConstruction is needed beside the time: after finishing, the seconds left are 0
        // too, and a second click would send the command again.
        if (Owner is not null && UnderConstruction && RemainingSeconds < 1) new FinishConstructionCommand(this).Execute();
    }

    private void UpdateVisualState()
    {
        // The look is reset only if it is the site look, so a renderer state that something else
        // has set stays as it is.
        if (UnderConstruction && Owner.CurrentState != GameEntityState.Placing) Owner.Renderer.State = SiteState;
        else if (Owner.Renderer.State == SiteState) Owner.Renderer.State = null;
    }

    private void TellFinished()
    {
        foreach (var listener in Owner.GetModules<IConstructionStateListener>()) listener.OnConstructionFinished();
    }

    private void ScheduleNotification()
    {
        if (CompletionTime is { } due)
            Thing.AnnounceEndOfWork("push_notification_building_finished", PushNotificationType.ConstructionFinished, due);
    }
}
