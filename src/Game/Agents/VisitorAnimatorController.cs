using Halvorn.Engine.Animation;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Agents;

/// <summary>Lets a figure walk as its <see cref="VisitorMotionModule"/> says, and stand while it plays an animation.</summary>
public sealed class VisitorAnimatorController : SimpleControllerAnimationPlayer
{
    /// <summary>So many seconds pass between one walk and the next. He doesn't falter for that.</summary>
    private const float Breath = 0.11f;

    /// <summary>Turning follows so much sooner than the pace, or he would weave.</summary>
    private const float Nimbleness = 4;

    /// <summary>In degrees: with so much of a turn on the spot left, his feet are busiest.</summary>
    private const float WideTurn = 40;

    private VisitorAnimatorState state = VisitorAnimatorState.Neutral;
    private VisitorMotionModule? source;
    private NPCController? controller;
    private float standing;

    /// <summary>How quickly he takes up the pace that is asked of him.</summary>
    public float Agility { get; set; } = 2;

    /// <summary>Who walks does nothing by himself, unless he is in a state of his own.</summary>
    public override bool InputRequired =>
        base.InputRequired && (source is null || controller!.AAC.CurrentStateName != controller.AAC.DefaultStateName);

    protected override void OnStart()
    {
        controller = Object.Find<NPCController>();
        source = controller?.Entity?.GetModule<VisitorMotionModule>();
    }

    protected override void OnUpdate(AutoAnimationPlaybackItem? completedAnimation)
    {
        if (source is null) return;
        state = CurrentAnimation is null ? Follow(source.GetActorAnimatorState(), World.Clock.Delta) : VisitorAnimatorState.Animate;
        Animator.Drive = new Drive(state.Velocity * source.Pace, state.Direction);
        Animator.Shuffle = Math.Min(Math.Abs(controller!.TurnLeft) / WideTurn, 1);
    }

    private VisitorAnimatorState Follow(VisitorAnimatorState wanted, float seconds)
    {
        standing = wanted == VisitorAnimatorState.Neutral ? standing + seconds : 0;
        if (standing is > 0 and <= Breath) wanted = wanted with { Velocity = state.Velocity };
        var braking = wanted.Velocity < state.Velocity && wanted.Direction != 0;
        var quick = VisitorAnimatorState.Towards(state, wanted, Agility * Nimbleness, seconds);
        return braking ? quick : VisitorAnimatorState.Towards(state, wanted, Agility, seconds) with { Direction = quick.Direction };
    }
}
