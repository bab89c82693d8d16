using System.Numerics;

namespace Marvet.Extensions;

/// <summary>Turning vectors.</summary>
public static class Vector2Extension
{
    /// <summary>Counter-clockwise, with y upward.</summary>
    public static Vector2 Rotate(this Vector2 vector, float degrees) =>
        Vector2.Transform(vector, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));
}
