using Halvorn.Engine.Animation;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Remembers one of the values that drive a figure, to give it back after somebody else has driven.</summary>
public sealed class AnimParamRestorer(Animator animator, string paramName)
{
    private readonly Drive saved = animator.Drive;

    public void Restore(Animator target) => target.Drive = paramName switch
    {
        "velocity" => target.Drive with { Velocity = saved.Velocity },
        "direction" => target.Drive with { Direction = saved.Direction },
        "force" => target.Drive with { Force = saved.Force },
        "move_X" => target.Drive with { Move = target.Drive.Move with { X = saved.Move.X } },
        "move_Y" => target.Drive with { Move = target.Drive.Move with { Y = saved.Move.Y } },
        "move_Z" => target.Drive with { Rise = saved.Rise },
        _ => target.Drive,
    };
}
