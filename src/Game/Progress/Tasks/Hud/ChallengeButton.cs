/*
 * Shows the remaining time of the task it is given, renewed each second by a timer. A click is
 * passed on by name to OnShowChallenge, which ChallengeButtons has.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Progress.Tasks.Hud;

/// <summary>Counts down the time that is left for a challenge.</summary>
public sealed class ChallengeButton : ViewModelBehavior
{
    /// <summary>Without one, it is hidden.</summary>
    public ITask? Task
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            // Writes the time at once, as the next tick may be up to a second away. Without a task
            // or a time limit the text is empty.
            OnTimerTick();
        }
    }

    [Operation]
    public void OnClick() => Object.Call("OnShowChallenge", Task);

    protected override void Init()
    {
        base.Init();
        StartTimer(1);
    }

    protected override void OnTimerTick() =>
        Object.Find<EventButton>()!.Left = Task?.SecondsLeft is { } left ? DateUtils.timeSpanString(left) : "";
}
