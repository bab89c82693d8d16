using System.Numerics;

namespace Halvorn.Engine.Scene;

/// <summary>A box along the axes of the world, from its lowest to its highest corner.</summary>
public readonly record struct Bounds(Vector3 Low, Vector3 High)
{
    /// <summary>Holds nothing; what is joined to it is the whole.</summary>
    public static readonly Bounds Empty = new(new(float.MaxValue), new(float.MinValue));

    public bool IsEmpty => Low.X > High.X;
    public Vector3 Middle => (Low + High) / 2;
    public Vector3 Size => High - Low;

    public Bounds Join(Vector3 point) => new(Vector3.Min(Low, point), Vector3.Max(High, point));
    public Bounds Join(Bounds other) => new(Vector3.Min(Low, other.Low), Vector3.Max(High, other.High));

    /// <summary>The box that holds this one after it was turned and moved.</summary>
    public Bounds Placed(Matrix4x4 place)
    {
        if (IsEmpty) return this;
        var half = Size / 2;
        var reach = Vector3.Abs(new Vector3(place.M11, place.M12, place.M13)) * half.X
            + Vector3.Abs(new Vector3(place.M21, place.M22, place.M23)) * half.Y
            + Vector3.Abs(new Vector3(place.M31, place.M32, place.M33)) * half.Z;
        var middle = Vector3.Transform(Middle, place);
        return new Bounds(middle - reach, middle + reach);
    }

    /// <returns>How far along the ray it begins; none if that passes it by.</returns>
    public float? Hit(Ray ray)
    {
        // Between the two sides of each axis at once: in after the last one in, out before the first one out.
        var toLow = (Low - ray.Origin) / ray.Direction;
        var toHigh = (High - ray.Origin) / ray.Direction;
        var (near, far) = (Vector3.MinNumber(toLow, toHigh), Vector3.MaxNumber(toLow, toHigh));
        var enter = MathF.Max(MathF.Max(near.X, near.Y), near.Z);
        var leave = MathF.Min(MathF.Min(far.X, far.Y), far.Z);
        return enter <= leave && leave >= 0 ? MathF.Max(enter, 0) : null;
    }
}
