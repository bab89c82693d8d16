namespace Halvorn.Fennic.Motion.Geometry;

/// <summary>A field of vectors that can be read between the centres of its cells.</summary>
public class VectorGrid(Rectangle2D region, float spacing) : Grid<Vector2D>(region, spacing)
{
    public Vector2D SampleBlerp(Vector2D pt) => Blend(pt).Vector;

    /// <summary>The blend of the four lengths, not the length of the blend.</summary>
    public float SampleLength(Vector2D pt) => Blend(pt).Length;

    public Vector2D SampleNormalized(Vector2D pt) => SampleBlerp(pt).SafeNormalized();

    /// <summary>A blend that does not shrink where the directions disagree.</summary>
    public Vector2D SampleSmooth(Vector2D pt)
    {
        var (vector, length) = Blend(pt);
        return vector.Sized(length);
    }

    /// <summary>The blend, with its length mapped from between the edges to between 0 and 1.</summary>
    public Vector2D SampleSmoothStepped(Vector2D pt, float edge0, float edge1)
    {
        var (vector, length) = Blend(pt);
        return vector.Sized(CgMath.Linstep(edge0, edge1, length));
    }

    /// <summary>The cell's own vector, with its length mapped from between the edges to between 0 and 1.</summary>
    public Vector2D SampleLinStepped(Vector2D pt, float edge0, float edge1)
    {
        var vector = Sample(pt);
        return vector.Sized(CgMath.Linstep(edge0, edge1, vector.Length));
    }

    private (Vector2D Vector, float Length) Blend(Vector2D pt)
    {
        SampleProbe(pt, out var p);
        float a = (1 - p.U) * (1 - p.V), b = p.U * (1 - p.V), c = (1 - p.U) * p.V, d = p.U * p.V;
        return (
            a * p.TopLeft + b * p.TopRight + c * p.BottomLeft + d * p.BottomRight,
            a * p.TopLeft.Length + b * p.TopRight.Length + c * p.BottomLeft.Length + d * p.BottomRight.Length);
    }
}
