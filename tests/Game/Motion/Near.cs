/*
 * Compares floats and vectors with a tolerance of 1e-5 that scales with the expected size once it
 * exceeds 1, so 5000 may be off by 0.05.
 */
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Tests.Game.Motion;

/// <summary>Equality up to the rounding of floats.</summary>
internal static class Near
{
    public static void Equal(float expected, float actual) =>
        Assert.Equal(expected, actual, tolerance: 1e-5f * MathF.Max(1, MathF.Abs(expected)));

    public static void Equal(Vector2D expected, Vector2D actual) =>
        Assert.True(expected.Distance(actual) <= 1e-5f * MathF.Max(1, expected.Length), $"Expected {expected}, but it is {actual}.");
}
