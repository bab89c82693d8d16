using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Keeps a patient in a state until it is cancelled.</summary>
public class RehabPlayIdleJob(string targetVisualState) : ChangeStateJob(targetVisualState)
{
    public override bool IsDone(GameEntity entity, IAgentController controller) => DoneForced;
}
