namespace Halvorn.Fennic.Progress.Events.Hud;

/// <summary>The button that an event gets on the HUD.</summary>
public enum EventButtonType
{
    TimedEvent = 0,
    CalendarEvent = 1,
    CashbackEvent = 2,
    CurrencyEvent = 3,
}
