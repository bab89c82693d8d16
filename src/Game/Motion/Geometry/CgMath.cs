/*
 * Does the arithmetic of limiting, wrapping, blending and easing numbers and ground vectors, and
 * holds no state. Linstep turns a value into a weight from 0 to 1, Ease bends that weight and Lerp
 * applies it; Smoothstep and Smerp are chains of these steps. Float and double overloads share the
 * generic helpers at the end, such as Wrap and InOut. Many vector overloads treat X and Y
 * separately, while Min, Max and Towards go by length.
 */
using System.Numerics;

namespace Halvorn.Fennic.Motion.Geometry;

/// <summary>Blending and limiting functions, named as in shaders, for floats, doubles and vectors.</summary>
public static class CgMath
{
    /// <summary>The minimum wins where the bounds cross.</summary>
    public static float Clamp(float x, float min, float max) => MathF.Max(min, MathF.Min(max, x));

    /// <summary>
    /// Floor rounds down even below zero, so -0.25 gives 0.75, not -0.25. The cast to float can
    /// round a tiny negative such as -1e-10 up to 1.
    /// </summary>
    public static float Frac(float v) => (float)(v - Math.Floor(v));

    public static float Saturate(float v) => Clamp(v, 0, 1);
    public static double Saturate(double v) => Math.Max(0, Math.Min(1, v));

    public static float SaturateSigned(float v) => Clamp(v, -1, 1);
    public static double SaturateSigned(double v) => Math.Max(-1, Math.Min(1, v));

    /// <summary>Wraps the value into the range, whose upper end is excluded.</summary>
    public static float Normalize(float value, float rangeMin, float rangeMax) => Wrap(value, rangeMin, rangeMax);
    public static double Normalize(double value, double rangeMin, double rangeMax) => Wrap(value, rangeMin, rangeMax);

    /// <summary>
    /// The weight isn't limited: Lerp(10, 20, 1.5) goes on to 25.
    /// </summary>
    public static float Lerp(float from, float to, float weight) => (to - from) * weight + from;
    public static double Lerp(double from, double to, double weight) => (to - from) * weight + from;

    /// <summary>
    /// Keep t within 0 to 1, because Ease turns back outside it: Ease(2) is -4. Smoothstep needs no
    /// such care, since Linstep limits its weight first.
    /// </summary>
    public static float Smerp(float from, float to, float t) => Lerp(from, to, Ease(t));
    public static double Smerp(double from, double to, double t) => Lerp(from, to, Ease(t));

    public static float Step(float edge, float v) => edge <= v ? 1 : 0;
    public static double Step(double edge, double v) => edge <= v ? 1 : 0;

    /// <summary>
    /// Edges may descend: Linstep(10, 0, 2.5) is 0.75. If both edges are equal, the result is 0
    /// below them, 1 above and NaN exactly on them.
    /// </summary>
    public static float Linstep(float edge0, float edge1, float v) => Saturate((v - edge0) / (edge1 - edge0));
    public static double Linstep(double edge0, double edge1, double v) => Saturate((v - edge0) / (edge1 - edge0));

    public static float Smoothstep(float edge0, float edge1, float v) => Ease(Linstep(edge0, edge1, v));
    public static double Smoothstep(double edge0, double edge1, double v) => Ease(Linstep(edge0, edge1, v));

    /// <summary>How far, from 0 to 1, a motion has come that speeds up until the second edge and brakes from the third.</summary>
    public static float LinstepInOut(float edge0, float edge1, float edge2, float edge3, float v) => InOut(edge0, edge1, edge2, edge3, v);

    public static double LinstepInOut(double edge0, double edge1, double edge2, double edge3, double v) =>
        InOut(edge0, edge1, edge2, edge3, v);

    /// <summary>Moves by at most <paramref name="max"/>. An end that is no number gives way to the other.</summary>
    public static float Towards(float from, float to, float max)
    {
        // NaN has to be dealt with before Math.Sign, which throws on it.
        if (float.IsNaN(from)) return float.IsNaN(to) ? 0 : to;
        // The step is capped by the distance left, so it doesn't overshoot: from 2 towards 10 by 3
        // gives 5, from 2 towards 3 by 3 gives 3.
        return max <= 0 || float.IsNaN(to) ? from : from + Math.Sign(to - from) * MathF.Min(MathF.Abs(to - from), max);
    }

    /// <summary>
    /// Both ends must be numbers here: with a positive max, Math.Sign throws if either is NaN.
    /// </summary>
    public static double Towards(double from, double to, double max) =>
        max <= 0 ? from : from + Math.Sign(to - from) * Math.Min(Math.Abs(to - from), max);

    /// <summary>
    /// NaN counts as 0, whose next smaller float is -float.Epsilon.
    /// </summary>
    public static float NextSmaller(float v) => float.IsNaN(v) ? -float.Epsilon : MathF.BitDecrement(v);
    public static float NextGreater(float v) => float.IsNaN(v) ? float.Epsilon : MathF.BitIncrement(v);

    public static Vector2D Abs(Vector2D v) => new(MathF.Abs(v.X), MathF.Abs(v.Y));
    public static Vector2D Floor(Vector2D v) => v.Floored();
    public static Vector2D Ceil(Vector2D v) => new(MathF.Ceiling(v.X), MathF.Ceiling(v.Y));
    public static Vector2D Trunc(Vector2D v) => new(MathF.Truncate(v.X), MathF.Truncate(v.Y));
    public static Vector2D Round(Vector2D v) => v.Rounded();
    public static Vector2D Frac(Vector2D v) => new(Frac(v.X), Frac(v.Y));
    public static Vector2D Sign(Vector2D v) => new(Math.Sign(v.X), Math.Sign(v.Y));
    public static Vector2D Saturate(Vector2D v) => new(Saturate(v.X), Saturate(v.Y));
    public static Vector2D SaturateSigned(Vector2D v) => new(SaturateSigned(v.X), SaturateSigned(v.Y));
    public static Vector2D Clamp(Vector2D x, Vector2D a, Vector2D b) => new(Clamp(x.X, a.X, b.X), Clamp(x.Y, a.Y, b.Y));
    public static Vector2D Step(Vector2D edge, Vector2D v) => new(Step(edge.X, v.X), Step(edge.Y, v.Y));

    public static Vector2D Linstep(Vector2D edge0, Vector2D edge1, Vector2D v) =>
        new(Linstep(edge0.X, edge1.X, v.X), Linstep(edge0.Y, edge1.Y, v.Y));

    public static Vector2D Smoothstep(Vector2D edge0, Vector2D edge1, Vector2D v) =>
        new(Smoothstep(edge0.X, edge1.X, v.X), Smoothstep(edge0.Y, edge1.Y, v.Y));

    /// <summary>The shorter of the two, the second on a tie.</summary>
    public static Vector2D Min(Vector2D a, Vector2D b) => a < b ? a : b;

    /// <summary>The longer of the two, the second on a tie.</summary>
    public static Vector2D Max(Vector2D a, Vector2D b) => a > b ? a : b;

    public static Vector2D Lerp(Vector2D from, Vector2D to, float weight) => Vector2D.FromInterpolation(from, to, weight);
    public static Vector2D Smerp(Vector2D from, Vector2D to, float t) => Lerp(from, to, Ease(t));

    /// <summary>Turns <paramref name="from"/> along the shorter arc and keeps its length.</summary>
    public static Vector2D LerpDirection(Vector2D from, Vector2D to, float weight) =>
        from.RotatedRadian(weight * Angle.NormalizeRad(to.PolarAngleRadian - from.PolarAngleRadian));

    public static Vector2D Towards(Vector2D from, Vector2D to, float maxDistance)
    {
        if (maxDistance <= 0) return from;
        var way = to - from;
        // The divisor is at least 1, so a short way is taken whole. A way of 10 with a limit of 4
        // is divided by 2.5 and becomes 4 long; a way of 3 is left as it is and ends on the
        // target.
        return from + way / MathF.Max(way.Length / maxDistance, 1);
    }

    /// <summary>
    /// This and the array overloads of Max and Min throw on an empty array.
    /// </summary>
    public static float Average(float[] values) => values.Average();
    public static float Max(float[] values) => values.Max();
    public static int Max(int[] values) => values.Max();
    public static float Min(float[] values) => values.Min();
    public static int Min(int[] values) => values.Min();

    /// <summary>The sign that all have in common, else 0.</summary>
    public static int Sign(params ReadOnlySpan<float> values) => CommonSign(values);

    public static int Sign(params ReadOnlySpan<int> values) => CommonSign(values);

    private static int CommonSign<T>(ReadOnlySpan<T> values) where T : INumber<T>
    {
        // At least one value is needed, as an empty span throws here. (2, 5) gives 1 and (2, -5)
        // gives 0.
        var sign = T.Sign(values[0]);
        foreach (var value in values)
            if (T.Sign(value) != sign) return 0;
        return sign;
    }

    /// <summary>
    /// This is 3t² - 2t³, which is level at 0 and at 1, so a blend starts and ends gently.
    /// Ease(0.25) is 0.15625 and Ease(0.5) is 0.5.
    /// </summary>
    private static T Ease<T>(T t) where T : IFloatingPoint<T> => t * t * (T.CreateTruncating(3) - (t + t));

    /// <summary>
    /// Floor counts the whole ranges to take off, and is negative below min. In -180 to 180, 190
    /// has offset 370, loses one range and becomes -170, while -190 gains one and becomes 170. An
    /// empty range gives NaN.
    /// </summary>
    private static T Wrap<T>(T value, T min, T max) where T : IFloatingPoint<T>
    {
        T range = max - min, offset = value - min;
        return offset + min - range * T.Floor(offset / range);
    }

    private static T InOut<T>(T edge0, T edge1, T edge2, T edge3, T v) where T : IFloatingPoint<T>
    {
        // The edges must ascend. Speed climbs evenly during rise, holds during run and falls
        // evenly during fall; progress is the area under that curve.
        T rise = edge1 - edge0, run = edge2 - edge1, fall = edge3 - edge2;
        T rising = Spent(rise, v - edge0), running = Spent(run, v - edge1), falling = Spent(fall, v - edge2);
        var twiceTheWay = run + run + rise + fall;
        // The area is topSpeed * (rise / 2 + run + fall / 2), and this speed makes it 1. Edges 0,
        // 1, 3, 4 give twiceTheWay 6 and topSpeed 1/3; at v = 2 progress is 1/6 + 1/3 = 0.5.
        var topSpeed = (T.One + T.One) / twiceTheWay;

        var progress = topSpeed * running;
        // The checks also keep a phase of no length from dividing zero by zero.
        if (rising > T.Zero) progress += rising * rising / (rise * twiceTheWay);
        // Full speed for the time spent braking, less what the braking has cost so far.
        if (falling > T.Zero) progress += topSpeed * falling - falling * falling / (fall * twiceTheWay);
        return progress;

        static T Spent(T duration, T elapsed) => T.Max(T.Zero, T.Min(duration, elapsed));
    }
}
