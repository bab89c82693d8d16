namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>What is behind a door of a calendar: a row of the table "calendar".</summary>
internal sealed record CalendarDay(string Set, int Day, IReadOnlyList<Entry> Rewards);
