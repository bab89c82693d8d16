namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <summary>The calendars of this time.</summary>
public sealed class GetRewardCalendarTemplatesResponse
{
    public IReadOnlyList<VORewardCalendarMonth> Months { get; set; } = [];
}
