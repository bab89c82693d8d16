/*
 * Checks vector, angle and interpolation helpers against values worked out by hand. Two tables
 * hold a case name, the computed value and the expected one, and each feeds a theory that compares
 * with a tolerance. Cases that depend on the last bit or on void values stand apart in a test with
 * exact comparisons.
 */
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Tests.Game.Motion;

public sealed class VectorTests
{
    private static readonly Vector2D ThreeFour = new(3, 4);

    /// <summary>
    /// Many rows settle an edge case. Resizing a zero vector leaves it zero, and on a tie Max
    /// returns its second argument. The bounce takes 1.5 times the normal part away, so 4 becomes 4
    /// - 6 = -2. The shorter arc halves the angle but keeps the first vector's length of 5. Point
    /// division drops the fraction towards zero, so -7 / 2 is -3.
    /// </summary>
    public static TheoryData<string, Vector2D, Vector2D> Vectors => new()
    {
        { "sized", ThreeFour with { Length = 10 }, new(6, 8) },
        { "sized by its square", ThreeFour with { LengthSquared = 100 }, new(6, 8) },
        { "zero sized", Vector2D.Zero with { Length = 10, LengthSquared = 10 }, Vector2D.Zero },
        { "clamped", ThreeFour.Clamped(2.5f), new(1.5f, 2) },
        { "zero safely normalized", Vector2D.Zero.SafeNormalized(), Vector2D.Zero },
        { "rounded to even", new Vector2D(2.5f, -3.5f).Rounded(), new(2, -4) },
        { "axis on a tie", new Vector2D(2, -2).DominantAxis, new(0, -2) },
        { "angle written back", ThreeFour with { PolarAngleRadian = ThreeFour.PolarAngleRadian }, -ThreeFour },
        { "turned", Vector2D.Right.RotatedDegree(90), Vector2D.Down },
        { "mirrored", ThreeFour.Reflected(Vector2D.Up), new(3, -4) },
        { "bounced", ThreeFour.Reflected(Vector2D.Up, 0.5f), new(3, -2) },
        { "projected", ThreeFour.ProjectedOn(new(2, 0)), new(3, 0) },
        { "projected on nothing", ThreeFour.ProjectedOn(Vector2D.Zero), Vector2D.Zero },
        { "the shorter", CgMath.Min(new Vector2D(3, 0), new(0, -4)), new(3, 0) },
        { "the longer on a tie", CgMath.Max(Vector2D.Up, Vector2D.Left), Vector2D.Left },
        { "a capped step", CgMath.Towards(Vector2D.Zero, ThreeFour, 1), new(0.6f, 0.8f) },
        { "a step that arrives", CgMath.Towards(Vector2D.One, ThreeFour, 9), ThreeFour },
        { "the shorter arc", CgMath.LerpDirection(new(-3, 4), new(-6, -8), 0.5f), new(-5, 0) },
        { "whole quotients", new Point2D(7, -7) / new Point2D(2, 2), new(3, -3) },
    };

    /// <summary>
    /// Ranges exclude their upper end, so 180 wraps to -180, and with crossed bounds the lower one
    /// wins. LinstepInOut is the area under a speed that rises from 0 to 1, holds until 2 and falls
    /// until 3: the whole is 2, and at 0.5 it is 0.125, which gives 0.0625. Smoothstep sees 3 as a
    /// quarter of the way from 2 to 6. A NaN start jumps straight to the goal.
    /// </summary>
    public static TheoryData<string, float, float> Numbers => new()
    {
        { "a vector's own angle", Vector2D.Right.PolarAngleRadian, Angle.PI },
        { "its upper end", Vector2D.Left.PolarAngleRadian, Angle.TwoPI },
        { "the plain angle", Angle.PolarAngleDegree(Vector2D.Down), 90 },
        { "wrapped", CgMath.Normalize(190f, -180, 180), -170 },
        { "the excluded end", Angle.NormalizeDeg(180), -180 },
        { "wrapped upward", Angle.NormalizeDeg2(-90), 270 },
        { "degrees to zero", Angle.ConeAngleDegree(Vector2D.Zero, Vector2D.Down), -90 },
        { "radians to zero", Angle.ConeAngleRadian(Vector2D.Zero, Vector2D.Down), 0 },
        { "before the motion", CgMath.LinstepInOut(0, 1, 2, 3, -1f), 0 },
        { "speeding up", CgMath.LinstepInOut(0, 1, 2, 3, 0.5f), 0.0625f },
        { "half way", CgMath.LinstepInOut(0, 1, 2, 3, 1.5f), 0.5f },
        { "after the motion", CgMath.LinstepInOut(0, 1, 2, 3, 3f), 1 },
        { "without ramps", CgMath.LinstepInOut(0, 0, 2, 2, 0.5f), 0.25f },
        { "eased", CgMath.Smoothstep(2, 6, 3f), 0.15625f },
        { "a capped step", CgMath.Towards(1f, 5, 2), 3 },
        { "a step that arrives", CgMath.Towards(1f, 2, 5), 2 },
        { "a step from nowhere", CgMath.Towards(float.NaN, 4, 1), 4 },
        { "crossed bounds", CgMath.Clamp(0, 2, 1), 2 },
        { "a negative fraction", CgMath.Frac(-0.25f), 0.75f },
        { "a common sign", CgMath.Sign(-1f, -3f), -1 },
        { "mixed signs", CgMath.Sign(1, 2, -3), 0 },
    };

    /// <summary>
    /// The first argument only names the case in the test results.
    /// </summary>
    [Theory, MemberData(nameof(Vectors))]
    public void Vectors_come_out_right(string _, Vector2D actual, Vector2D expected) => Near.Equal(expected, actual);

    [Theory, MemberData(nameof(Numbers))]
    public void Numbers_come_out_right(string _, float actual, float expected) => Near.Equal(expected, actual);

    [Fact]
    public void Small_differences_are_told_exactly()
    {
        Assert.True(Vector2D.Zero.Normalized().IsVoid);
        // Void does not equal itself, so it has to be recognised by IsVoid and not by comparison.
        Assert.False(Vector2D.Void.Equals(Vector2D.Void));
        // The lengths are about 0.00099 and 0.00127, so the limit lies between them although each
        // component is below 0.001.
        Assert.Equal((true, false), (new Vector2D(0.0007f, 0.0007f).IsAlmostZero, new Vector2D(0.0009f, 0.0009f).IsAlmostZero));
        // These are the floats right next to 0 and 1, which a tolerance could not tell apart from
        // them.
        Assert.Equal((float.Epsilon, 0.99999994f), (CgMath.NextGreater(0), CgMath.NextSmaller(1)));
    }
}
