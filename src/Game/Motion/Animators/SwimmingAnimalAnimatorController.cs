using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Motion.Animators;

/// <summary>In the water and in the air an animal also drifts up and down, between the heights that it is given.</summary>
public class SwimmingAnimalAnimatorController : AnimalAnimatorController
{
    /// <summary>Seconds after which it wants to go elsewhere.</summary>
    private const float Whim = 4;

    private Footing? footing;
    private float timeDelta, stateMoveZ, targetMoveZ;

    /// <inheritdoc cref="EnclosureEntityAnimatorController.OverrideAnimationParameters"/>
    public float MoveZ { get; set; }

    /// <summary>A bird lands before it pecks or dozes.</summary>
    public override bool InputRequired => footing is not { Airborne: true } && base.InputRequired;

    protected override void OnStart() => footing = Object.Find<Footing>();

    protected override void OnUpdate(AutoAnimationPlaybackItem? completedAnimation)
    {
        base.OnUpdate(completedAnimation);
        var seconds = World.Clock.Delta;
        if ((timeDelta += seconds) > Whim) (timeDelta, targetMoveZ) = (0, Dice.Shared.NextSingle() * 2 - 1);
        if (AAC.IsRestricted)
        {
            var height = Transform.Position.Y;
            targetMoveZ = Math.Clamp(targetMoveZ, height <= AAC.MinY ? 0 : -1, height >= AAC.MaxY ? 0 : 1);
        }
        stateMoveZ = AnimalAnimatorState.Towards(stateMoveZ, targetMoveZ, Agility, seconds);
    }

    protected override void ApplyStateToAnimator()
    {
        base.ApplyStateToAnimator();
        Animator.Drive = Animator.Drive with { Rise = OverrideAnimationParameters ? MoveZ : stateMoveZ };
    }
}
