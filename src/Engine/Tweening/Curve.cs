namespace Halvorn.Engine.Tweening;

/// <summary>A number that changes over time as its keys say. Before the first key and after the last one it stays.</summary>
public sealed class Curve(params IReadOnlyList<CurveKey> keys)
{
    /// <summary>Straight from point to point.</summary>
    public static Curve Straight(params IReadOnlyList<(float Time, float Value)> points) => new([.. points.Select((point, i) =>
        new CurveKey(point.Time, point.Value, Slope(points, i - 1), Slope(points, i)))]);

    public float At(float time)
    {
        if (keys.Count == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        var next = 1;
        while (next < keys.Count && keys[next].Time <= time) next++;
        if (next == keys.Count) return keys[^1].Value;

        var (from, to) = (keys[next - 1], keys[next]);
        var length = to.Time - from.Time;
        var t = (time - from.Time) / length;
        var (square, cube) = (t * t, t * t * t);
        return (2 * cube - 3 * square + 1) * from.Value + (cube - 2 * square + t) * length * from.Out
            + (3 * square - 2 * cube) * to.Value + (cube - square) * length * to.In;
    }

    private static float Slope(IReadOnlyList<(float Time, float Value)> points, int from) =>
        from < 0 || from + 1 >= points.Count ? 0 : (points[from + 1].Value - points[from].Value) / (points[from + 1].Time - points[from].Time);
}
