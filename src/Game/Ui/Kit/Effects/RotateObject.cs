using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>Turns its object all the time.</summary>
public sealed class RotateObject : Component
{
    public int DegreesPerSecond { get; set; } = 360;

    /// <summary>How much of that goes around each of the object's own axes.</summary>
    public Vector3 AxisFactor { get; set; } = Vector3.UnitY;

    protected override void OnUpdate(float seconds)
    {
        var (x, y, z) = (Part(AxisFactor.X), Part(AxisFactor.Y), Part(AxisFactor.Z));
        Transform.LocalRotation *= Quaternion.CreateFromYawPitchRoll(y, x, z);

        float Part(float factor) => factor * DegreesPerSecond * seconds * MathF.PI / 180;
    }
}
