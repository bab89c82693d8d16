/*
 * Counts the calendar's day from its start date and the clock, and empties the user's opened days
 * on activation as well as on removal, so that no day number carries over into another calendar.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Events;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>Knows which door is today's, and shuts them all for the next calendar.</summary>
public sealed class CalendarEventWizard : EventWizard<CalendarEvent>
{
    /// <summary>
    /// SetTemplate must first have been given a CalendarEvent with a start date.
    /// </summary>
    public int GetCurrentDay() => Calendar.Today(Event!.StartDate!.ToLong(), EpochTime.NOW().ToLong());

    public override Dictionary<string, string> ActivateEvent()
    {
        ShutAll();
        return [];
    }

    public override void RemoveEvent() => ShutAll();

    public override void OpenEventPopup()
    {
        if (UserEvent is { } joined) Open(typeof(CalendarEventWindow), new CalendarEventWindowAction(joined));
    }

    private static void ShutAll() => ServiceLocator.GetService<IUserManager>().User.RedeemedEventCalendarDays = [];
}
