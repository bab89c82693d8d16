using System.Numerics;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Walks to a point, and leads the figure into a state there.</summary>
public class MoveToAndSetStateJob(string targetState, Vector3 moveTarget) : MoveToJob(moveTarget)
{
    public override string PrintDebugInfo() => $"{base.PrintDebugInfo()} Target State: {targetState} ";

    protected override void OnTargetReached(IAgentController animator)
    {
        base.OnTargetReached(animator);
        animator.SetVisualState(targetState, null);
    }
}
