/*
 * Grid sampling and flood navigation do their arithmetic on this mutable pair of floats. The
 * readonly methods and operators compute a new value, and the in-place verbs and property setters
 * assign such a result back to `this`, so each formula stands in one place. Equality compares
 * components exactly, while ordering compares squared lengths, so two unequal vectors can rank the
 * same. A NaN component marks a vector as void and passes through plain arithmetic, but some
 * guarded methods turn it into zero.
 */
using System.Globalization;

namespace Halvorn.Fennic.Motion.Geometry;

/// <summary>A point or direction on the ground, with Y growing downward. Vectors are ordered by their length.</summary>
/// <remarks>A verb changes the vector in place; its twin ending in -ed returns a changed copy.</remarks>
public struct Vector2D(float x, float y) : IEquatable<Vector2D>, IComparable<Vector2D>
{
    /// <summary>
    /// Compared with a squared length, so it stands for a length of 0.001.
    /// </summary>
    public const float EPSILON_SQR = 1e-6f;

    public static readonly Vector2D Zero = new(0, 0), Half = new(0.5f, 0.5f), One = new(1, 1);
    public static readonly Vector2D Up = new(0, -1), Left = new(-1, 0), Right = new(1, 0), Down = new(0, 1);

    /// <summary>No value. It equals nothing, not even itself: ask <see cref="IsVoid"/>.</summary>
    public static readonly Vector2D Void = new(BitConverter.Int32BitsToSingle(0x7FC00000), BitConverter.Int32BitsToSingle(0x7FC00000));

    public float X = x, Y = y;

    public Vector2D(Point2D p) : this(p.X, p.Y) { }

    /// <summary>
    /// Angle 0 points right and, with Y growing downward, a quarter turn points down, so growing
    /// angles run clockwise on screen.
    /// </summary>
    public static Vector2D FromPolarRadian(float length, float angle) =>
        new(length * (float)Math.Cos(angle), length * (float)Math.Sin(angle));

    /// <summary>
    /// The ratio is not clamped: 1.5 lands half the distance beyond b.
    /// </summary>
    public static Vector2D FromInterpolation(Vector2D a, Vector2D b, float ratio) => a + (b - a) * ratio;

    /// <summary>A zero vector stays zero whatever is set.</summary>
    public float Length
    {
        readonly get => MathF.Sqrt(X * X + Y * Y);
        set => this = Sized(value);
    }

    public float LengthSquared
    {
        readonly get => X * X + Y * Y;
        // Scaling by k multiplies the squared length by k², hence the root: (3, 4) set to 100 is
        // scaled by √(100 / 25) = 2 and becomes (6, 8). A void vector fails the test and becomes
        // zero.
        set => this = LengthSquared > 0 ? this * MathF.Sqrt(value / LengthSquared) : Zero;
    }

    /// <summary>
    /// Read, it is half a turn ahead of <see cref="Angle.PolarAngleRadian"/>; written, it is not.
    /// So writing back what was read reverses the vector.
    /// </summary>
    public float PolarAngleRadian
    {
        // Atan2 gives -π to π, so the sum lies between 0 and 2π; Right reads as π.
        readonly get => (float)(Math.Atan2(Y, X) + Math.PI);
        set => this = FromPolarRadian(Length, value);
    }

    public float PolarAngleDegree
    {
        readonly get => PolarAngleRadian * Angle.Rad2Deg;
        set => PolarAngleRadian = value * Angle.Deg2Rad;
    }

    public readonly bool IsZero => X == 0 && Y == 0;
    public readonly bool IsNonZero => !IsZero;
    public readonly bool IsAlmostZero => LengthSquared < EPSILON_SQR;
    public readonly bool IsVoid => float.IsNaN(X) || float.IsNaN(Y);

    /// <summary>The longer component alone; Y on a tie.</summary>
    public readonly Vector2D DominantAxis => MathF.Abs(X) > MathF.Abs(Y) ? new(X, 0) : new(0, Y);

    /// <summary>
    /// NaN fails the pattern as zero does, so a void vector also comes out as zero. A negative size
    /// reverses the direction.
    /// </summary>
    public readonly Vector2D Sized(float newSize) => Length is > 0 and var length ? this * (newSize / length) : Zero;
    public readonly Vector2D Clamped(float range) => range < Length ? Sized(range) : this;

    /// <summary>Void for a zero vector.</summary>
    public readonly Vector2D Normalized() => this / Length;

    /// <summary>Zero for a zero vector.</summary>
    public readonly Vector2D SafeNormalized() => Length is not 0 and var length ? this * (1 / length) : Zero;

    public readonly Vector2D Inverted() => -this;
    /// <summary>
    /// Clockwise as seen with Y downward: Up (0, -1) becomes Right (1, 0).
    /// </summary>
    public readonly Vector2D OrthogonalizedClockwise() => new(-Y, X);
    public readonly Vector2D OrthogonalizedCounterClockwise() => new(Y, -X);
    public readonly Vector2D Floored() => new(MathF.Floor(X), MathF.Floor(Y));

    /// <summary>Halves go to the even neighbour.</summary>
    public readonly Vector2D Rounded() => new(MathF.Round(X), MathF.Round(Y));

    /// <param name="scale">How much of the part along the normal comes back: 1 mirrors, 0 slides.</param>
    public readonly Vector2D Reflected(Vector2D normal, float scale = 1) => IsZero ? this : this - (scale + 1) * Dot(normal) * normal;

    /// <summary>
    /// The direction need not be normalized, since its squared length is divided out: (3, 4) on (2,
    /// 0) gives (2, 0) * 6 / 4 = (3, 0). The test for 0 also keeps a zero direction from dividing 0
    /// by 0.
    /// </summary>
    public readonly Vector2D ProjectedOn(Vector2D direction) =>
        Dot(direction) is not 0 and var dot ? direction * dot / direction.LengthSquared : Zero;

    public readonly Vector2D RotatedRadian(float radian)
    {
        double cos = Math.Cos(radian), sin = Math.Sin(radian);
        return new((float)(cos * X - sin * Y), (float)(sin * X + cos * Y));
    }

    public readonly Vector2D RotatedDegree(float degree) => RotatedRadian(degree * Angle.Deg2Rad);

    /// <summary>
    /// Like the other in-place verbs, it needs a variable to act on: called on a property's value,
    /// such as a node's Center, it changes only a temporary copy.
    /// </summary>
    public void Normalize() => this = Normalized();
    public void SafeNormalize() => this = SafeNormalized();
    public void Invert() => this = Inverted();
    public void OrthogonalizeClockwise() => this = OrthogonalizedClockwise();
    public void OrthogonalizeCounterClockwise() => this = OrthogonalizedCounterClockwise();
    public void Floor() => this = Floored();
    public void Round() => this = Rounded();
    public void Reflect(Vector2D normal, float scale = 1) => this = Reflected(normal, scale);
    public void RotateRadian(float radian) => this = RotatedRadian(radian);
    public void RotateDegree(float degree) => this = RotatedDegree(degree);

    public readonly float Dot(Vector2D v) => X * v.X + Y * v.Y;
    /// <summary>
    /// Positive if v lies clockwise on screen, zero if the two are parallel or opposite; path
    /// tracing therefore checks Dot as well to recognise a straight run.
    /// </summary>
    public readonly float Cross(Vector2D v) => X * v.Y - Y * v.X;
    public readonly float Distance(Vector2D v) => (this - v).Length;
    public readonly float DistanceSquared(Vector2D v) => (this - v).LengthSquared;

    public static float Dot(Vector2D a, Vector2D b) => a.Dot(b);
    public static float Cross(Vector2D a, Vector2D b) => a.Cross(b);
    public static float Distance(Vector2D a, Vector2D b) => a.Distance(b);
    public static float DistanceSquared(Vector2D a, Vector2D b) => a.DistanceSquared(b);

    public static Vector2D operator -(Vector2D v) => new(-v.X, -v.Y);
    public static Vector2D operator +(Vector2D a, Vector2D b) => new(a.X + b.X, a.Y + b.Y);
    public static Vector2D operator -(Vector2D a, Vector2D b) => new(a.X - b.X, a.Y - b.Y);
    public static Vector2D operator *(Vector2D v, float scalar) => new(v.X * scalar, v.Y * scalar);
    public static Vector2D operator *(float scalar, Vector2D v) => new(v.X * scalar, v.Y * scalar);
    public static Vector2D operator *(Vector2D a, Vector2D b) => new(a.X * b.X, a.Y * b.Y);
    /// <summary>
    /// Float division by zero does not throw; Normalized relies on 0 / 0 giving NaN to return void.
    /// </summary>
    public static Vector2D operator /(Vector2D v, float scalar) => new(v.X / scalar, v.Y / scalar);
    public static Vector2D operator /(float scalar, Vector2D v) => new(scalar / v.X, scalar / v.Y);
    public static Vector2D operator /(Vector2D a, Vector2D b) => new(a.X / b.X, a.Y / b.Y);

    public static bool operator ==(Vector2D a, Vector2D b) => a.X == b.X && a.Y == b.Y;
    public static bool operator !=(Vector2D a, Vector2D b) => !(a == b);
    public static bool operator <(Vector2D a, Vector2D b) => a.CompareTo(b) < 0;
    public static bool operator >(Vector2D a, Vector2D b) => a.CompareTo(b) > 0;
    /// <summary>
    /// True for (3, 4) and (5, 0) in both directions, although they are not equal.
    /// </summary>
    public static bool operator <=(Vector2D a, Vector2D b) => a.CompareTo(b) <= 0;
    public static bool operator >=(Vector2D a, Vector2D b) => a.CompareTo(b) >= 0;

    public static int CompareTo(Vector2D first, Vector2D second) => first.CompareTo(second);
    /// <summary>
    /// Squares keep the order of lengths and save the roots. float.CompareTo ranks NaN below every
    /// number and level with itself, so void sorts first.
    /// </summary>
    public readonly int CompareTo(Vector2D other) => LengthSquared.CompareTo(other.LengthSquared);

    /// <summary>
    /// Follows ==, so a void key cannot be found again in a hash set or dictionary.
    /// </summary>
    public readonly bool Equals(Vector2D other) => this == other;
    public override readonly bool Equals(object? obj) => obj is Vector2D other && this == other;

    /// <summary>The same for all vectors of one unit square.</summary>
    public override readonly int GetHashCode() => Truncated(X) ^ Truncated(Y);

    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"({X} {Y})");

    /// <summary>
    /// The cast cuts toward zero, so 0.9 and -0.9 both give 0; equal components, 0 and -0 included,
    /// give equal hashes.
    /// </summary>
    private static int Truncated(float value) => float.IsPositiveInfinity(value) ? int.MinValue : (int)value;
}
