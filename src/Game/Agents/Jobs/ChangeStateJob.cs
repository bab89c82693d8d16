using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Leads the figure into a state, and is done when the figure reports that it is there or can't get there.</summary>
public class ChangeStateJob(string targetVisualState) : BehaviourJob
{
    private AnimationCompleteCallback? onStateSet;

    protected string TargetVisualState => targetVisualState;
    protected bool StateSet { get; private set; }

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        StateSet = false;
        controller.SetVisualState(targetVisualState, onStateSet ??= _ => StateSet = true);
    }

    public override bool IsDone(GameEntity entity, IAgentController controller) => DoneForced || StateSet;

    public override string PrintDebugInfo() => $"Target Visual State: {targetVisualState} State Set: {StateSet}";
}
