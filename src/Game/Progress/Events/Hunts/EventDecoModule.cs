/*
 * Runs the drop cycle of one decoration from its EventCurrencyDropTime. Without a time there is
 * nothing to collect and the menu offers a charge; while seconds remain the timer pin shows, and
 * at 0 the collect pin takes its place. Pin click, menu button and drag all end in CollectDrop,
 * which executes the command and then refreshes pins and notification. RelatedEvent is looked up
 * anew on each use, so the pins go at the next update once the player no longer has the event.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>Lets a decoration of an event tell when it drops, and collects what it has dropped.</summary>
public class EventDecoModule : IGameEntityModule, ISimulationListener, IContextMenuButtonProvider, IPinActionHandler, IEntityDragOverHandler,
    IPushNotificationProvider, IDisposable
{
    private readonly DecorationDataProvider decoration;
    private readonly PinModule pins;
    private readonly MessageSubscriptionToken leaving;
    private readonly PinConfig collectPin = new("collect_event_deco", PinBaseType.ColletEventDecoPin) { ClickSound = "soccerball_pickup" };
    private readonly PinConfig timerPin = new("collect_event_deco_timer", PinBaseType.TimerPin)
        { Depth = -1, RemoveOnClick = false, IsBurstPin = false };

    public EventDecoModule(DecorationDataProvider decoration, PinModule pins)
    {
        (this.decoration, this.pins) = (decoration, pins);
        // The token is kept because Dispose needs it to end the subscription.
        leaving = ServiceLocator.GetService<IMessageBus>().Subscribe<SendPushNotificationMessage>(_ => SendNotification());
    }

    public virtual GameEntity Owner
    {
        get;
        set
        {
            field = value;
            // A null owner sends nothing; a real one does so at once, without waiting for the
            // message.
            if (value is not null) SendNotification();
        }
    } = null!;

    /// <summary>None while the player doesn't take part in it.</summary>
    public IUserEvent? RelatedEvent => ServiceLocator.GetService<IEventManager>().GetUserEvent(decoration.Template.EventInfo!.EventId);

    private string Icon => (RelatedEvent?.Template as ICurrencyCollectionEvent)?.CurrencyIcon ?? "";

    /// <summary>There is something to collect.</summary>
    private bool IsReady => RelatedEvent is not null && decoration.Data.EventCurrencyDropTime?.GetRemainingSeconds() is 0;

    private static IPushNotificationsManager? Notes => ServiceLocator.GetService<IPushNotificationsManager>();

    public virtual void AdvanceSimulation(ParkState state) { }

    public virtual void UpdateSimulation()
    {
        if (Owner.CurrentState == GameEntityState.Default) UpdatePins();
    }

    public virtual void UpdatePins()
    {
        // Outside the event the time counts as null, which turns both pins off below. With 30
        // seconds left only the timer shows, with 0 only the collect pin.
        var time = RelatedEvent is null ? null : decoration.Data.EventCurrencyDropTime;
        (collectPin.IconName, timerPin.Data) = (Icon, time);
        pins.SetPin(collectPin, time is not null && IsReady);
        pins.SetPin(timerPin, time is not null && !IsReady);
    }

    public virtual void CollectDrop()
    {
        // The menu button can be clicked while seconds still remain, so the check is made here for
        // all callers.
        if (!IsReady) return;
        new CollectEventDecoCommand(decoration).Execute();
        // This and the notification come after the command, so that they read the drop time it
        // leaves behind.
        UpdatePins();
        SendNotification();
    }

    public virtual void CommitPinAction(PinConfig config)
    {
        if (config == collectPin) CollectDrop();
    }

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        // The menu asks for a running event, while IsReady only needs the player to have one, so a
        // pin may remain when the buttons are gone.
        if (RelatedEvent is not { Active: true }) yield break;
        if (decoration.Data.EventCurrencyDropTime is { } time)
        {
            yield return new()
            {
                Icon = Icon, ToolTip = Loca.Get("collect_event_deco"), Priority = (float)ContextMenuButtonPriority.Lowest,
                RemainingSeconds = time.GetRemainingSeconds(), RemainingSecondsNoneNegative = true, ClickDelegate = _ => CollectDrop(),
            };
        }
        else
        {
            yield return new()
            {
                Icon = "icon_fast_forward", ToolTip = Loca.Get("charge_event_deco"), Priority = (float)ContextMenuButtonPriority.Lowest,
                ClickDelegate = _ => new ChargeEventDecoRequest(decoration).Offer(),
            };
        }
    }

    public virtual void HandleDragOver(object? dragged)
    {
        if (dragged is CollectEventDecoPin) CollectDrop();
    }

    public virtual void SendNotification()
    {
        // Only the first template is used. A null or empty list ends the method, as does a
        // decoration without a drop time.
        if (decoration.Data.EventCurrencyDropTime is not { } time || Notes is not { } notes || !notes.MaySendNotifications()
            || notes.GetTemplatesById("push_notification_event_currency") is not [var words, ..]) return;
        notes.SendNotificationIfEarlier(new(
            Loca.Get(words.TitleKey), Loca.Get(words.TextKey), time.DateTime, PushNotificationType.EventSupplier, null) { LargeIconName = Icon });
    }

    public void Dispose() => leaving.Dispose();

    /// <summary>
    /// The type and null match those given in SendNotification; neither names this decoration.
    /// </summary>
    public virtual void CancelNotifications() => Notes?.CancelNotification(PushNotificationType.EventSupplier, null);
}
