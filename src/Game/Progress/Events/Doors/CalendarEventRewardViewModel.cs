using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Events;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>A door of the calendar. It tells nothing of what is behind it before it is open.</summary>
public sealed class CalendarEventRewardViewModel : Component
{
    /// <summary>The door itself.</summary>
    public Panel ClosedState = null!;

    public ActionViewModel Action = null!;
    public Text DayText = null!;

    /// <summary>It lies before today's door.</summary>
    public SceneObject Present = null!;

    /// <summary>Its day was missed.</summary>
    public SceneObject Lock = null!;

    public VOCalendarEventReward? Reward { get; private set; }

    /// <param name="reward">None hides it.</param>
    /// <param name="currentDay">Today.</param>
    /// <param name="opened">The player has what was behind it.</param>
    public void Refresh(VOCalendarEventReward? reward, int currentDay, bool opened)
    {
        (Reward, Object.ActiveSelf) = (reward, reward is not null);
        if (reward is null) return;
        var door = Calendar.DoorOf(reward.Day, currentDay, opened ? [reward.Day] : []);
        Action.Action = opened ? new[] { reward.Action }.AsRewards().FirstOrDefault() : null;
        DayText.Content = $"{reward.Day}";
        ClosedState.Object.ActiveSelf = !opened;
        ClosedState.Style = Theme.Panels.Card with { Tone = ToneOf(door) };
        DayText.Style = Theme.Texts.Title with { Colour = ToneOf(door).Text, Rim = ToneOf(door).TextRim };
        Present.ActiveSelf = door == Door.Free;
        Lock.ActiveSelf = door == Door.Missed;
    }

    private static Tone ToneOf(Door door) => door switch
    {
        Door.Free => Theme.Tones.Green,
        Door.Missed => Theme.Tones.Cream,
        _ => Theme.Tones.Blue,
    };

    [Operation]
    public void OnClicked()
    {
        if (Reward is not null) Object.Call(nameof(CalendarEventWindow.RedeemCalendarReward), this);
    }
}
