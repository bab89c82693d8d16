using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <summary>Shows the gifts of the month: those that the player has, today's, and those to come.</summary>
public sealed class RewardCalendarNotification : AbstractNotification<RewardCalendarNotificationData>
{
    public ListConfig Days = null!;

    /// <summary>The answer of a player who takes today's gift.</summary>
    public static void CollectReward(INotification popup) => ServiceLocator.GetService<IRewardCalendarManager>().CollectReward();

    /// <summary>The answer of one who has it already.</summary>
    public static void OnOkClicked(INotification popup) { }

    protected override void ProcessData(RewardCalendarNotificationData data)
    {
        var calendar = ServiceLocator.GetService<IRewardCalendarManager>();
        var (collected, today) = (calendar.CalendarData.Collected, calendar.CalendarData.RewardCollectible);
        var rewards = calendar.GetCurrentMonth()?.Rewards ?? [];
        Content!.Content = Loca.Get(
            today ? "reward_calendar_text" : collected < rewards.Count ? "reward_calendar_tomorrow" : "reward_calendar_next_month");
        Days.Show(
            [.. rewards.Index()],
            (CalendarDayView view, (int Index, IAction Reward) day) =>
                view.Show(day.Index + 1, day.Reward, collected: day.Index < collected, today: today && day.Index == collected));
    }
}
