using System.Numerics;
using Halvorn.Engine.Scene;

namespace MarvetCore.Helper;

/// <summary>Points, lines and polygons. Those in space are seen from above, by x and z, where a polygon is concerned.</summary>
public static partial class MathUtilities
{
    private const float SmallestDirection = 0.00001f;

    public static void Swap(ref int a, ref int b) => (a, b) = (b, a);
    public static void SwapVector(ref Vector3 a, ref Vector3 b) => (a, b) = (b, a);
    public static void SwapVector(ref Vector2 a, ref Vector2 b) => (a, b) = (b, a);

    public static int GetGreatestCommonFactor(int z1, int z2)
    {
        while (z1 % z2 != 0) (z1, z2) = (z2, z1 % z2);
        return z2;
    }

    /// <summary>From 0 at the lower bound to 1 at the upper one, and no further.</summary>
    public static float Normalize(float min, float max, float value) => value > max ? 1 : value < min ? 0 : (value - min) / (max - min);

    /// <summary>1 inside the polygon, -1 outside, 0 on its edge.</summary>
    public static int JordanAlgorithm(Vector2 point, IReadOnlyList<Vector2> polygon)
    {
        var side = -1;
        var last = polygon[^1];
        foreach (var corner in polygon)
        {
            side *= CrossProdTest(point, last, corner);
            last = corner;
        }
        return side;
    }

    /// <param name="polygon">Things that stand at its corners.</param>
    public static int JordanAlgorithm(Vector3 point, IReadOnlyList<SceneObject> polygon) =>
        JordanAlgorithm(FromAbove(point), Corners(polygon));

    /// <summary>A ray to the right of point a: -1 if it crosses the edge from b to c, 1 if not, 0 if the point lies on the edge.</summary>
    public static int CrossProdTest(Vector2 a, Vector2 b, Vector2 c)
    {
        if (a.Y == b.Y && b.Y == c.Y) return IsBetween(b.X, c.X, a.X) ? 0 : 1;
        if (b.Y > c.Y) SwapVector(ref b, ref c);
        if (a == b) return 0;
        if (a.Y <= b.Y || a.Y > c.Y) return 1;
        return -Math.Sign((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X));
    }

    public static int CrossProdTest(Vector3 a, Vector3 b, Vector3 c) => CrossProdTest(FromAbove(a), FromAbove(b), FromAbove(c));

    public static Vector2 NearestPointOnLine(Vector2 linePoint, Vector2 lineDirection, Vector2 point)
    {
        var length = lineDirection.Length();
        var direction = length > SmallestDirection ? lineDirection / length : Vector2.Zero;
        return linePoint + direction * Vector2.Dot(point - linePoint, direction);
    }

    /// <summary>The centre of gravity of a polygon.</summary>
    public static Vector2 GetCentroidIn2D(IReadOnlyList<SceneObject> corners)
    {
        var (area, sum) = (0f, Vector2.Zero);
        var polygon = Corners(corners);
        for (var i = 0; i < polygon.Length; i++)
        {
            var (corner, next) = (polygon[i], polygon[(i + 1) % polygon.Length]);
            var part = corner.X * next.Y - next.X * corner.Y;
            (area, sum) = (area + part, sum + (corner + next) * part);
        }
        return sum / (area * 3);
    }

    /// <summary>Where two lines in space meet, if they do.</summary>
    public static bool LineLineIntersection(
        Vector3 point1, Vector3 direction1, Vector3 point2, Vector3 direction2, out Vector3 intersection)
    {
        var between = point2 - point1;
        var normal = Vector3.Cross(direction1, direction2);
        var meets = IsNearZero(Vector3.Dot(between, normal)) && !IsNearZero(normal.LengthSquared());
        intersection = meets
            ? point1 + direction1 * (Vector3.Dot(Vector3.Cross(between, direction2), normal) / normal.LengthSquared())
            : Vector3.Zero;
        return meets;
    }

    /// <summary>The same for lines through two points each.</summary>
    public static bool LineLineIntersectionPoints(Vector3 start1, Vector3 end1, Vector3 start2, Vector3 end2, out Vector3 intersection) =>
        LineLineIntersection(start1, end1 - start1, start2, end2 - start2, out intersection);

    /// <summary>Whether the point lies in the box between two others, for a point that is known to be on their line.</summary>
    public static bool IsPointOnLine(Vector3 linePoint1, Vector3 linePoint2, Vector3 point) =>
        IsBetween(linePoint1.X, linePoint2.X, point.X)
        && IsBetween(linePoint1.Y, linePoint2.Y, point.Y)
        && IsBetween(linePoint1.Z, linePoint2.Z, point.Z);

    private static bool IsBetween(float a, float b, float value) => value >= Math.Min(a, b) && value <= Math.Max(a, b);

    /// <summary>Nearer than a millionth of the number itself: only zero and what is next to it.</summary>
    private static bool IsNearZero(float value) => Math.Abs(value) < Math.Max(0.000001f * Math.Abs(value), 8 * float.Epsilon);

    private static Vector2 FromAbove(Vector3 point) => new(point.X, point.Z);
    private static Vector2[] Corners(IReadOnlyList<SceneObject> things) => [.. things.Select(thing => FromAbove(thing.Transform.Position))];
}
