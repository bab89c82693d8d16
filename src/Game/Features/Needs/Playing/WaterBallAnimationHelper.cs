/*
 * Queues the whole course of a throw at once in Throw, as tweens whose delays put them end to end:
 * the flight, four ever flatter dips, then the drift from time 2.5 to 7.5.
 */
using System.Numerics;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Features.Needs.Playing;

/// <summary>A ball in a basin flies once, dips four times and drifts to its goal.</summary>
public class WaterBallAnimationHelper : AbstractBallAnimationHelper
{
    private const float Draught = 0.25f, ArcTime = 0.5f, Flight = 0.35f, Dip = 0.1f, DriftTime = 5, SpinTime = 10;
    private const int Dips = 4;

    public WaterBallAnimationHelper(SceneObject root, float yOffset) : base(root, yOffset, Draught) => BlobShadow.ActiveSelf = false;

    protected override void Throw(Vector3 start, Vector3 way)
    {
        var down = way - Vector3.UnitY * Draught;
        if (Settles(way, start + down)) return;

        var height = HeightOf(down);
        Arc(start, At(0), height, ArcTime);
        Roll(way, ArcTime);
        // The divisor flattens each dip: 0.2 of the flight's height, then 0.1, 0.067 and 0.05.
        for (var dip = 1; dip <= Dips; dip++) Arc(At(dip - 1), At(dip), -0.2f * height / dip, ArcTime).After(dip * ArcTime);
        Glide(At(Dips), start + down, DriftTime).After((Dips + 1) * ArcTime);
        Roll(way, SpinTime).Ease(Easing.OutSine).After(ArcTime);

        // At(0) is 0.35 of the way, At(4) 0.75; the drift covers the rest.
        Vector3 At(int dips) => start + down * (Flight + dips * Dip);
    }
}
