using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>Shakes its object now and then to catch the eye, as long as it is switched on.</summary>
public sealed class Wiggle : Component
{
    private const float Period = 2.4f, Duration = 0.6f, Swings = 3, Degrees = 2.5f;

    private float time;

    protected override void OnUpdate(float seconds)
    {
        time = (time + seconds) % Period;
        var share = MathF.Min(time / Duration, 1);
        Turn(Degrees * (1 - share) * MathF.Sin(share * Swings * MathF.Tau));
    }

    protected override void OnDisable()
    {
        time = 0;
        Turn(0);
    }

    private void Turn(float degrees) =>
        Object.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));
}
