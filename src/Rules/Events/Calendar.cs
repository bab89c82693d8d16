namespace Halvorn.Fennic.Rules.Events;

/// <summary>The days of an event's calendar. They begin at the hour at which the event has begun.</summary>
public static class Calendar
{
    private const int SecondsOfDay = 86400;

    /// <summary>The first day is 1.</summary>
    public static int Today(long start, long now) => (int)((now - start) / SecondsOfDay) + 1;

    public static Door DoorOf(int day, int today, IEnumerable<int> opened) =>
        opened.Contains(day) ? Door.Opened : day > today ? Door.Shut : day == today ? Door.Free : Door.Missed;
}
