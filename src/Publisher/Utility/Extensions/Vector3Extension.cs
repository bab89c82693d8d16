using System.Numerics;

namespace Marvet.Extensions;

/// <summary>Parts of vectors, and vectors with a part replaced.</summary>
public static class Vector3Extension
{
    public static Vector2 xy(this Vector3 vector) => new(vector.X, vector.Y);
    public static Vector2 xz(this Vector3 vector) => new(vector.X, vector.Z);
    public static Vector2 yz(this Vector3 vector) => new(vector.Y, vector.Z);

    public static Vector3 SetX(this Vector3 vector, float value) => vector with { X = value };
    public static Vector3 SetY(this Vector3 vector, float value) => vector with { Y = value };
    public static Vector3 SetZ(this Vector3 vector, float value) => vector with { Z = value };

    /// <summary>From a plan onto the ground.</summary>
    public static Vector3 ToVector3(this Vector2 plan) => new(plan.X, 0, plan.Y);

    /// <summary>From the ground onto a plan.</summary>
    public static Vector2 ToVector2(this Vector3 place) => place.xz();

    public static float Average(this Vector3 vector) => (vector.X + vector.Y + vector.Z) / 3;
}
