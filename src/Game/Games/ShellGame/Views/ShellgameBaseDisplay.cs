using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Games.ShellGame.Views;

/// <summary>The base of what the window of the shell game shows. Each view has its time, and the window closes when that is over.</summary>
public abstract class ShellgameBaseDisplay : ViewModelBehavior
{
    public Text Timer = null!;

    public ShellgameWindow ShellgameWindow { get; set; } = null!;

    protected IShellgameManager Game => Services.GetService<IShellgameManager>();

    /// <summary>Seconds between two looks at the clock.</summary>
    protected virtual int TimerUpdateRefreshRate => 1;

    /// <summary>Not while the shells are shuffled: the tip would only come when the window has closed.</summary>
    [Operation]
    public void ShowInfo()
    {
        if (!ShellgameWindow.PreventPopups) Bus.Publish(new ShowTipMessage(this, "tip_shellgame"));
    }

    /// <summary>It makes way for another view, or the window closes. A purchase that the player is being asked about ends with it.</summary>
    public virtual void OnClose()
    {
        StopTimer();
        if (PopupManager.Instance?.GetActiveNotification()?.GetData() is PaymentStandardNotificationData)
            Bus.Publish(new CloseCurrentPopupMessage(this, popupType: typeof(StandardNotification)));
    }

    protected virtual string GetTimerString(long seconds) =>
        Loca.Get("remaining_time_info", "time", DateUtils.timeSpanString(seconds, forceSec: true));

    protected abstract long GetTimerSeconds();

    protected override void Init()
    {
        base.Init();
        StartTimer(TimerUpdateRefreshRate);
    }

    protected override void OnTimerTick()
    {
        var seconds = GetTimerSeconds();
        Timer.Content = GetTimerString(seconds);
        if (seconds < 1) ShellgameWindow.OnCloseClicked();
    }
}
