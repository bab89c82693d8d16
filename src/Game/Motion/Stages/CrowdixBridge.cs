using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Stages;

/// <summary>Between the world and the plane of a stage, which is its ground: the stage's Y is the world's z.</summary>
public static class CrowdixBridge
{
    public static Vector2D V2(Vector3 place) => new(place.X, place.Z);
    public static Vector3 V3(Vector2D point) => new(point.X, 0, point.Y);
    public static Vector2D MiddleOf(Cell cell) => new(cell.X + 0.5f, cell.Y + 0.5f);
    public static Cell CellAt(Vector2D point) => Cell.GetCell((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y));
    public static float Radian(float degrees) => Angle.DegToRad(degrees);
    public static float Degree(float radians) => Angle.RadToDeg(radians);
}
