using System.Numerics;

namespace Halvorn.Fennic.Motion.Animators;

/// <summary>An animal also steps aside or back when it is pushed.</summary>
public class AnimalAnimatorController : EnclosureEntityAnimatorController
{
    /// <inheritdoc cref="EnclosureEntityAnimatorController.OverrideAnimationParameters"/>
    public float MoveX { get; set; }

    /// <inheritdoc cref="EnclosureEntityAnimatorController.OverrideAnimationParameters"/>
    public float MoveY { get; set; }

    protected override void ApplyStateToAnimator()
    {
        var move = OverrideAnimationParameters ? new Vector2(MoveX, MoveY) : new Vector2(State.Move.X, State.Move.Y);
        Animator.Drive = Animator.Drive with { Move = move, Force = State.Force };
        base.ApplyStateToAnimator();
    }
}
