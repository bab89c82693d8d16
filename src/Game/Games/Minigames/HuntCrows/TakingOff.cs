using System.Numerics;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Effects;

namespace Halvorn.Fennic.Games.Minigames.HuntCrows;

/// <summary>Lets a bird take off and fly out of sight.</summary>
public sealed class TakingOff : AnimationEffectAutoDestroy
{
    private const float Duration = 2.2f;

    /// <summary>Off to the left or to the right, and upwards faster and faster.</summary>
    protected override float Play()
    {
        var (side, from) = (Dice.Shared.Next(2) * 2 - 1, Transform.LocalPosition);
        var way = Track.Through(from, from + new Vector3(2 * side, 1.2f, 1), from + new Vector3(7 * side, 5, 3), from + new Vector3(14 * side, 12, 5));
        World.System<Tweens>().Start(this, Duration, share =>
        {
            Object.Find<Animator>()?.Gait = Object.Find<Figure>()!.Repertoire?.InAir;
            var next = way.At(MathF.Min(share + 0.02f, 1));
            Transform.LocalPosition = way.At(share);
            if (share < 1) Transform.LookAt(next with { Y = Transform.LocalPosition.Y });
        }).Ease(Easing.InQuad);
        return Duration;
    }
}
