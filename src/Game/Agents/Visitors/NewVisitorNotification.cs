using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Says that more visitors come now, and goes by itself.</summary>
public sealed class NewVisitorNotification : AbstractNotification<NewVisitorNotificationData>
{
    private const float Seconds = 3;

    protected override void Init()
    {
        base.Init();
        StartTimer(Seconds);
    }

    protected override void OnTimerTick() => Close();
}
