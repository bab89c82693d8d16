namespace Halvorn.Fennic.Motion.Geometry;

/// <summary>Converts, wraps and measures angles on the ground.</summary>
public static class Angle
{
    public const float HalfPI = 1.5707964f, PI = 3.1415927f, TwoPI = 6.2831855f;
    public const float Deg2Rad = 0.017453292f, Rad2Deg = 57.29578f;

    public static float RadToDeg(float radian) => radian * Rad2Deg;
    public static float DegToRad(float degree) => degree * Deg2Rad;

    /// <summary>From -π up to but excluding π.</summary>
    public static float NormalizeRad(float angle) => CgMath.Normalize(angle, -PI, PI);

    public static float NormalizeDeg(float angle) => CgMath.Normalize(angle, -180f, 180f);

    /// <summary>From 0 up to but excluding 2π.</summary>
    public static float NormalizeRad2(float angle) => CgMath.Normalize(angle, 0f, TwoPI);

    public static float NormalizeDeg2(float angle) => CgMath.Normalize(angle, 0f, 360f);

    /// <summary>Strictly between the two, without wrapping.</summary>
    public static bool IsEnclosedRad(float angle, float min, float max) => angle + PI > min + PI && angle + PI < max + PI;

    /// <summary>0 along X, a quarter turn along Y.</summary>
    public static float PolarAngleRadian(Vector2D v) => (float)Math.Atan2(v.Y, v.X);

    public static float PolarAngleDegree(Vector2D v) => PolarAngleRadian(v) * Rad2Deg;

    /// <summary>The signed turn from <paramref name="w"/> to <paramref name="v"/>; none if either is zero.</summary>
    public static float ConeAngleRadian(Vector2D v, Vector2D w) => v == w || v.IsZero || w.IsZero ? 0 : Turn(v, w);

    /// <summary>The signed turn from <paramref name="w"/> to <paramref name="v"/>; here a zero vector points along X.</summary>
    public static float ConeAngleDegree(Vector2D v, Vector2D w) => v == w ? 0 : Turn(v, w) * Rad2Deg;

    private static float Turn(Vector2D v, Vector2D w) => NormalizeRad(PolarAngleRadian(v) - PolarAngleRadian(w));
}
