using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Leads the figure into a state in which it idles, and lasts until it has come back from there by itself.</summary>
public class PlayIdleJob(string targetVisualState) : ChangeStateJob(targetVisualState)
{
    public override bool IsDone(GameEntity entity, IAgentController controller) =>
        DoneForced || StateSet && controller.AAC.CurrentStateName == AgentModule.STATE_DEFAULT;
}
