using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Motion.Animators;

/// <summary>Eases the figure of somebody in an enclosure into the way that he wants to go. He stands while an animation plays.</summary>
public class EnclosureEntityAnimatorController : SimpleControllerAnimationPlayer
{
    private IAnimalAnimatorStateProvider? source;

    /// <summary>How quickly it takes up a turn, and gives way to a push.</summary>
    public float Agility { get; set; } = 2;

    public float Acceleration { get; set; } = 1;
    public float Deceleration { get; set; } = 1;

    /// <summary>How fast its gait is played. Its steps carry it, so it gets on by as much faster.</summary>
    public float WalkSpeed { get; set; } = 1;

    /// <summary>For tuning: the values that are set here count in place of those of its entity.</summary>
    public bool OverrideAnimationParameters { get; set; }

    /// <inheritdoc cref="OverrideAnimationParameters"/>
    public float Direction { get; set; }

    public bool AnimationPossible => State.State == VisualState.Animation;

    /// <summary>In the default state its jobs say what it does. One that has none, as in a window, amuses itself.</summary>
    public override bool InputRequired => (source is null || AAC.CurrentStateName != AAC.DefaultStateName) && base.InputRequired;

    protected AnimalAnimatorState State { get; private set; }

    protected AutoAnimationController AAC => field ??= Object.Find<AutoAnimationController>()!;

    protected override void OnUpdate(AutoAnimationPlaybackItem? completedAnimation)
    {
        base.OnUpdate(completedAnimation);
        source ??= Object.FindAbove<GameEntityComponent>()?.GameEntity.GetModule<IAnimalAnimatorStateProvider>();
        if (source is null) return;
        Animator.Culled = source.Cull;
        if (Animator.Culled) return;

        if (CurrentAnimation is not null || PendingAnimation is { State: AutoAnimationPlaybackState.Loading })
            State = AnimalAnimatorState.Animate;
        else if (completedAnimation is null)
            State = State.Towards(source.GetActorAnimatorState(), Agility, Acceleration, Deceleration, World.Clock.Delta);
        ApplyStateToAnimator();
    }

    protected virtual void ApplyStateToAnimator()
    {
        var direction = OverrideAnimationParameters ? Direction : State.Direction;
        Animator.Drive = Animator.Drive with { Velocity = State.Velocity, Direction = direction };
        Animator.Speed = AnimationPossible ? 1 : WalkSpeed;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        source = null;
    }
}
