using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>Shows how far a challenge is, and how much time is left.</summary>
public sealed class ChallengeNotification : TaskNotification<ChallengeNotificationData>
{
    protected override void LateInit()
    {
        base.LateInit();
        StartTimer(1);
    }

    /// <summary>When it is done or over, nobody needs more time for it.</summary>
    protected override void OnTimerTick()
    {
        base.OnTimerTick();
        if (IsOpen && Data.Task.State != TaskState.Started) Close();
    }
}
