using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Leads the figure into a state, and is done as soon as it is seen to be there.</summary>
public class ChangeVisualStateJob(string targetVisualState) : ChangeStateJob(targetVisualState)
{
    public override bool IsDone(GameEntity entity, IAgentController controller) =>
        base.IsDone(entity, controller) || controller.AAC.CurrentStateName == TargetVisualState;

    public override string PrintDebugInfo() => $"Target Visual State: {TargetVisualState}";
}
