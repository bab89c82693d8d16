namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <summary>Has a gift for each day on which the player comes.</summary>
public interface IRewardCalendarManager
{
    VORewardCalendarData CalendarData { get; }

    bool HasCurrentMonth => GetCurrentMonth() is not null;

    VORewardCalendarMonth? GetCurrentMonth();

    /// <summary>Hands over today's gift, if it is still there.</summary>
    void CollectReward();

    /// <summary>Shows the month, and offers today's gift.</summary>
    void ShowPopup();
}
