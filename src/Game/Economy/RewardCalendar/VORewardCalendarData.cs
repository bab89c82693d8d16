namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <summary>How far the player is in the calendar.</summary>
public sealed class VORewardCalendarData
{
    public string MonthId { get; set; } = "";

    /// <summary>Gifts that he has taken this month.</summary>
    public int Collected { get; set; }

    /// <summary>Today's is still there.</summary>
    public bool RewardCollectible { get; set; }
}
