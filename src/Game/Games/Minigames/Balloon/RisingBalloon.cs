using System.Numerics;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Rendering.Effects;

namespace Halvorn.Fennic.Games.Minigames.Balloon;

/// <summary>Lets a balloon that nobody holds rise out of sight, swaying from side to side.</summary>
public sealed class RisingBalloon : AnimationEffectAutoDestroy
{
    private const float Duration = 1.5f, Height = 800, Sway = 24, Tilt = 10, Turns = 1.5f;

    protected override float Play()
    {
        var from = Transform.LocalPosition;
        World.System<Tweens>().Start(this, Duration, share =>
        {
            var swing = MathF.Sin(share * Turns * MathF.Tau);
            Transform.LocalPosition = from + new Vector3(Sway * swing, Height * share * share, 0);
            Transform.LocalAngles = new(0, 0, -Tilt * swing);
        });
        return Duration;
    }
}
