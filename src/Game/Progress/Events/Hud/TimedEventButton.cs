namespace Halvorn.Fennic.Progress.Events.Hud;

/// <summary>The plain button of an event: its icon, and the time that is left.</summary>
public sealed class TimedEventButton : AbstractEventButton
{
    protected override void OnUserEventSet() { }

    protected override void OnTimerTick()
    {
        base.OnTimerTick();
        Button.Left = TimeLeft;
    }
}
