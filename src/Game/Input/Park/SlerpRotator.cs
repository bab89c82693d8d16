using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Input.Park;

/// <summary>Turns its object softly toward a heading.</summary>
public sealed class SlerpRotator : Component
{
    /// <summary>Of the way that is left, in each frame.</summary>
    private const float Share = 0.1f;

    /// <summary>Where it turns to, in degrees. It first jumps to where it was turning before.</summary>
    public float Rotation
    {
        get => StartRotation;
        set => (Transform.Yaw, StartRotation) = (StartRotation, value);
    }

    /// <summary>The same without the jump.</summary>
    public float StartRotation { get; set; }

    public void Remove() => Destroy();

    protected override void OnUpdate(float seconds) => Transform.Rotation =
        Quaternion.Slerp(Transform.Rotation, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(Rotation)), Share);
}
