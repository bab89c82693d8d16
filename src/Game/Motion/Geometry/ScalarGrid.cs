namespace Halvorn.Fennic.Motion.Geometry;

/// <summary>A field of numbers that can be read between the centres of its cells.</summary>
public class ScalarGrid(Rectangle2D region, float spacing) : Grid<float>(region, spacing)
{
    public enum SamplingMethod { Direct, Lerp, SmartLerp }

    public float Sample(Vector2D pt, SamplingMethod mode) => mode switch
    {
        SamplingMethod.SmartLerp => SampleSmart(pt, 1),
        SamplingMethod.Lerp => SampleLerp(pt),
        _ => Sample(pt),
    };

    public float SampleLerp(Vector2D pt)
    {
        SampleProbe(pt, out var p);
        return CgMath.Lerp(CgMath.Lerp(p.TopLeft, p.TopRight, p.U), CgMath.Lerp(p.BottomLeft, p.BottomRight, p.U), p.V);
    }

    /// <summary>Blends gentle slopes, but keeps steps sharp: across one higher than the threshold it takes the nearer value.</summary>
    public float SampleSmart(Vector2D pt, float threshold)
    {
        SampleProbe(pt, out var p);
        var u = Sharpened(p.U, (p.BottomRight - p.BottomLeft) * p.V + (p.TopRight - p.TopLeft) * (1 - p.V));
        float top = CgMath.Lerp(p.TopLeft, p.TopRight, u), bottom = CgMath.Lerp(p.BottomLeft, p.BottomRight, u);
        return CgMath.Lerp(top, bottom, Sharpened(p.V, bottom - top));

        float Sharpened(float ratio, float step) => MathF.Abs(step) <= Spacing
            ? ratio
            : CgMath.Lerp(ratio, MathF.Round(ratio), CgMath.Linstep(Spacing, MathF.Max(Spacing, threshold), MathF.Abs(step)));
    }
}
