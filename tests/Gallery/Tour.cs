/*
 * Leads a camera round the sights without end, five seconds at each and three on the way to the
 * next. OnUpdate only adds up the time, from which Look works out the whole view. The list must
 * not be empty, as its count is a divisor.
 */
using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery;

/// <summary>A camera that goes from sight to sight, stays there for a while and drifts a little.</summary>
internal sealed class Tour(IReadOnlyList<Tour.Sight> sights) : Component
{
    private const float Stay = 5, Way = 3;

    private float time;

    /// <summary>Angles in degrees.</summary>
    public readonly record struct Sight(Vector3 Target, float Distance, float Turn, float Tilt);

    protected override void OnCreate()
    {
        Object.Add<CameraView>();
        Look();
    }

    protected override void OnUpdate(float seconds)
    {
        time += seconds;
        Look();
    }

    private void Look()
    {
        var number = (int)(time / (Stay + Way));
        // Below zero during the stay, hence the clamp. At 14 seconds number is 1 and (14 - 8 - 5)
        // / 3 gives 0.33, which the next line eases to 0.26.
        var gone = Math.Clamp((time - number * (Stay + Way) - Stay) / Way, 0, 1);
        gone = gone * gone * (3 - 2 * gone);
        var (from, to) = (sights[number % sights.Count], sights[(number + 1) % sights.Count]);
        var turn = float.Lerp(from.Turn, to.Turn, gone) + 2 * MathF.Sin(time * 0.25f);
        Transform.Rotation = Quaternion.CreateFromYawPitchRoll(turn * MathF.PI / 180, float.Lerp(from.Tilt, to.Tilt, gone) * MathF.PI / 180, 0);
        // Needs the rotation set above, since Forward follows from it.
        Transform.Position = Vector3.Lerp(from.Target, to.Target, gone) - Transform.Forward * float.Lerp(from.Distance, to.Distance, gone);
    }
}
