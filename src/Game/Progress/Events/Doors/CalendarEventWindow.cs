/*
 * Shows a calendar event's doors as a grid and lets the player open today's or buy one that was
 * missed. Init and the timer tick both call UpdateDay, which redraws the list only when the day
 * number has changed. A chosen cell goes to RedeemCalendarReward, which has Calendar.DoorOf judge
 * the door anew and then either executes a command or asks for confirmation of a purchase. Both
 * ways end in Reveal, and only if the opening succeeded.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Rules.Events;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>The doors of a calendar. Today's opens for nothing, those that were missed for a price.</summary>
public sealed class CalendarEventWindow : EventWindow<CalendarEventWindowAction>
{
    /// <summary>Doors in a row: a calendar of ten days has two equal ones.</summary>
    private const int Wide = 6, Narrow = 5;

    private const string EndHint = "calendar_event_end_phase_hint";

    private int currentDay;

    public ListConfig RewardList = null!;
    public HintViewModel Hint = null!;
    public SceneObject HintContainer = null!;
    public Text DayInfo = null!;
    public Image Background = null!;

    protected override CalendarEvent Event => (CalendarEvent)WindowAction!.CurrentEvent.Template!;

    /// <summary>
    /// Read from the user on each use and not kept, because CalendarEventWizard puts a new list in
    /// its place when a calendar starts or is removed.
    /// </summary>
    private List<int> Opened => Services.GetService<IUserManager>().User.RedeemedEventCalendarDays;

    [Operation]
    public void RedeemCalendarReward(CalendarEventRewardViewModel cell)
    {
        var (reward, eventId) = (cell.Reward!, $"{Event.Id}");
        // The next day may have begun since the window was opened.
        UpdateDay();
        // Any answer other than Free or Missed leaves the click without effect.
        switch (Calendar.DoorOf(reward.Day, currentDay, Opened))
        {
            case Door.Free:
                var command = new RedeemCalendarEventRewardCommand(eventId, reward);
                command.Execute();
                if (command.Executed) Reveal(cell, reward);
                break;
            case Door.Missed:
                var payments = Services.GetService<IPaymentManager>();
                var request = new BuyCalendarEventRewardRequest(eventId, reward, payments.GetBuyOption("buy_calendar_event_reward_price"));
                request.ShowConfirmationPopup(
                    Loca.Get("buy_calendar_event_reward_title"), Loca.Get("buy_calendar_event_reward_text"),
                    _ =>
                    {
                        if (payments.ExecuteRequest(request)) Reveal(cell, reward);
                    }, Icons.CURRENCY_PREMIUM);
                break;
        }
    }

    protected override void Init()
    {
        base.Init();
        // UpdateDay returns early if the day is unchanged. Were this still 4 when the window is
        // set up again on day 4, the cells would keep their old contents.
        currentDay = 0;
        // Up to 10 rewards give 5 columns, 11 or more give 6, so 24 doors stand in four rows.
        RewardList.Object.Find<Grid>()!.Columns = Event.Rewards.Count <= 2 * Narrow ? Narrow : Wide;
        UpdateDay();
        Background.Sprite = WindowAction!.Background;
        Background.Object.ActiveSelf = Background.Sprite is not null;
    }

    protected override void OnTimerTick()
    {
        base.OnTimerTick();
        UpdateDay();
    }

    private void UpdateDay()
    {
        var today = Services.GetService<IEventManager>().GetEventWizard(Event) is CalendarEventWizard wizard ? wizard.GetCurrentDay() : 0;
        if (today == currentDay) return;
        currentDay = today;
        RewardList.Show(Event.Rewards, (CalendarEventRewardViewModel cell, VOCalendarEventReward reward) =>
            cell.Refresh(reward, currentDay, Opened.Contains(reward.Day)));

        // With 24 doors, day 24 still shows the day's text; from day 25 on the hint takes its
        // place.
        var over = currentDay > Event.Rewards.Count;
        (HintContainer.ActiveSelf, DayInfo.Object.ActiveSelf) = (over, !over);
        DayInfo.Content = Loca.Get("event_calendar_day_hint", "day", $"{currentDay}");
        if (!over) return;
        Hint.Config = new(EndHint, Loca.Get(EndHint));
        Hint.Refresh();
    }

    private void Reveal(CalendarEventRewardViewModel cell, VOCalendarEventReward reward)
    {
        // UpdateDay would do nothing on the same day, so the one cell is redrawn here.
        cell.Refresh(reward, currentDay, opened: true);
        cell.Action.Action?.PlayExecuteEffect(WorldGUIUtils.Element2UIPosition(cell.Action.Icon));
    }
}
