using System.Numerics;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Features.Needs.Playing;

/// <summary>A ball on land hops three times, each time half as high, and rolls out.</summary>
public class GroundBallAnimationHelper : AbstractBallAnimationHelper
{
    private const float HopTime = 0.25f, FirstHop = 0.22f;

    /// <summary>Of its height, when it comes down from each hop.</summary>
    private static readonly float[] Squashes = [0.75f, 0.84f, 0.86f];

    public GroundBallAnimationHelper(SceneObject root, float yOffset) : base(root, yOffset, depth: 0) => BlobShadow.ActiveSelf = true;

    protected override void Throw(Vector3 start, Vector3 way)
    {
        if (Settles(way, start)) return;

        var steps = CalcFalloffSteps(FirstHop, Squashes.Length, out var restDist);
        for (var i = 0; i < steps.Length; i++)
        {
            var from = i == 0 ? start : start + way * steps[i - 1];
            Arc(from, start + way * steps[i], HeightOf(way) / (1 << i), HopTime).After(i * HopTime);
            Squash(i == 0 ? Ball.LocalScale.Y : Squashes[i - 1], 1, HopTime / 2).After(i * HopTime);
            Squash(1, Squashes[i], HopTime / 2).After((i + 0.5f) * HopTime);
        }

        // It begins to roll as fast as it hopped last.
        var (hopping, rolling) = (steps.Length * HopTime, 2 * HopTime * restDist / (steps[^1] - steps[^2]));
        Squash(Squashes[^1], 1, HopTime / 4).After(hopping);
        Glide(start + way * steps[^1], start + way, rolling).After(hopping);
        Roll(way, hopping + rolling).Ease(Easing.OutSine);
    }

    protected override void OnUpdateBallPos(Vector3 position)
    {
        base.OnUpdateBallPos(position);
        BlobShadow.Transform.LocalScale = new(1 - 0.8f * (position.Y - OffsetY) / MaxHeight);
    }
}
