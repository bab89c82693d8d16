using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>The base of windows about something that ends. They show the time that is left, and close with it.</summary>
public abstract class CountdownWindow<TWindowAction> : BaseWindow<TWindowAction> where TWindowAction : BaseWindowAction
{
    public Text TimerText = null!;

    /// <summary>What it counts down to. Without a date, its time is over.</summary>
    protected abstract EpochTime? Deadline { get; }

    /// <summary>The words around the "time".</summary>
    protected virtual string TimeLeftKey => "remaining_time_info";

    protected override void Init()
    {
        base.Init();
        StartTimer(1);
    }

    protected override void OnTimerTick()
    {
        if (Deadline?.GetRemainingSeconds() is > 0 and var left)
            TimerText.Content = Loca.Get(TimeLeftKey, "time", DateUtils.timeSpanString(left));
        else OnCloseClicked();
    }
}
