using Halvorn.Fennic.Progress.Events.Hud;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>The button of a calendar: today's number, and after the last door the time that is left.</summary>
public sealed class CalendarEventButton : AbstractEventButton
{
    protected override void OnUserEventSet() => ShowDay();

    protected override void OnTimerTick()
    {
        base.OnTimerTick();
        ShowDay();
    }

    private void ShowDay()
    {
        if (Event is not CalendarEvent calendar || Events.GetEventWizard(calendar) is not CalendarEventWizard wizard) return;
        var day = wizard.GetCurrentDay();
        Button.Left = day > calendar.Rewards.Count ? TimeLeft : $"{day}";
    }
}
