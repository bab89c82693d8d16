namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <summary>Has a gift for each day on which the player comes.</summary>
public interface IRewardCalendarManager
{
    bool HasCurrentMonth { get; }

    /// <summary>Shows the month, and hands over today's gift if it is still there.</summary>
    void ShowPopup();
}
