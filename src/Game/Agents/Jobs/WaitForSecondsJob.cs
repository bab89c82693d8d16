/*
 * Adds up frame times in Update until they reach the given time, then calls back.
 */
using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Lets time pass.</summary>
public class WaitForSecondsJob(float time, Action? onDoneCallback = null) : BehaviourJob
{
    private float waited;
    private bool finished;

    public override bool IsDone(GameEntity entity, IAgentController controller) => DoneForced || finished;

    public override void Update(GameEntity entity, IAgentController controller, float dtime)
    {
        // Reaching the time exactly is enough, but even a time of 0 needs one Update. DoneForced
        // alone ends the wait without the callback.
        finished = (waited += dtime) >= time;
        if (finished) onDoneCallback?.Invoke();
    }

    public override string PrintDebugInfo() => $"Waiting Finished: {finished} Waiting Time: {time} Accumulated Time: {waited}";
}
