using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>Tells of a new task.</summary>
public sealed class AcceptTaskNotification : TaskNotification<AcceptTaskNotificationData>
{
    [Operation]
    public override void Close()
    {
        if (!IsOpen) return;
        base.Close();
        Services.GetService<ITaskManager>().SetTaskRead(Data.Task);
    }

    protected override void LateInit()
    {
        base.LateInit();
        Services.GetService<ISoundManager>().PlaySound(Sounds.NEW_TASK);
        StartTimer(1);
    }

    /// <summary>An offer ends with the time for it. It comes again when the player does.</summary>
    protected override void OnTimerTick()
    {
        base.OnTimerTick();
        if (IsOpen && Data.Task.IsExpired) Close();
    }
}
