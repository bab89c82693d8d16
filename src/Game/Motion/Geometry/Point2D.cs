/*
 * Pairs two whole coordinates and turns into a Vector2D as soon as it is used in arithmetic.
 * Between two points the integer result comes first and is converted afterwards, so large values
 * can overflow before they become floats.
 */
namespace Halvorn.Fennic.Motion.Geometry;

/// <summary>A point of whole numbers; reckoning with it gives vectors.</summary>
public readonly record struct Point2D(int X, int Y)
{
    /// <summary>
    /// Y fills the upper half: (3, 2) gives 131075. Points with both coordinates from 0 to 65535
    /// never collide.
    /// </summary>
    public int Hash => X ^ (Y << 16);

    public static implicit operator Vector2D(Point2D p) => new(p);

    public static Vector2D operator -(Point2D p) => new(-p.X, -p.Y);
    public static Vector2D operator +(Point2D a, Point2D b) => new(a.X + b.X, a.Y + b.Y);
    public static Vector2D operator -(Point2D a, Point2D b) => new(a.X - b.X, a.Y - b.Y);
    public static Vector2D operator *(Point2D p, float scalar) => new(p.X * scalar, p.Y * scalar);
    public static Vector2D operator *(Point2D a, Point2D b) => new(a.X * b.X, a.Y * b.Y);
    public static Vector2D operator /(Point2D p, float scalar) => new(p.X / scalar, p.Y / scalar);

    /// <summary>Divides as whole numbers do, towards zero.</summary>
    public static Vector2D operator /(Point2D a, Point2D b) => new(a.X / b.X, a.Y / b.Y);

    public override int GetHashCode() => Hash;
}
