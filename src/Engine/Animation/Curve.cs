namespace Halvorn.Engine.Animation;

/// <summary>A value that changes over time by keys. Between two keys it follows their slopes; outside it keeps the nearest value.</summary>
public sealed class Curve(params Curve.Key[] keys)
{
    /// <param name="In">Slope with which the curve comes in, in values per unit of time.</param>
    /// <param name="Out">Slope with which it leaves.</param>
    public readonly record struct Key(float At, float Value, float In = 0, float Out = 0);

    public IReadOnlyList<Key> Keys => keys;

    /// <summary>Rests for a moment at each turning point and flows through all other keys without overshooting any.</summary>
    public static Curve Eased(params ReadOnlySpan<(float At, float Value)> points)
    {
        var keys = new Key[points.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            var slope = i == 0 || i == keys.Length - 1 ? 0 : SlopeBetween(points[i - 1], points[i], points[i + 1]);
            keys[i] = new Key(points[i].At, points[i].Value, slope, slope);
        }
        return new Curve(keys);
    }

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].At) return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time >= keys[i].At) continue;
            var (from, to) = (keys[i - 1], keys[i]);
            var length = to.At - from.At;
            var t = (time - from.At) / length;
            var (t2, t3) = (t * t, t * t * t);
            return (2 * t3 - 3 * t2 + 1) * from.Value + (t3 - 2 * t2 + t) * length * from.Out
                + (3 * t2 - 2 * t3) * to.Value + (t3 - t2) * length * to.In;
        }
        return keys[^1].Value;
    }

    private static float SlopeBetween((float At, float Value) before, (float At, float Value) here, (float At, float Value) after)
    {
        var (rise, next) = ((here.Value - before.Value) / (here.At - before.At), (after.Value - here.Value) / (after.At - here.At));
        return rise * next <= 0 ? 0 : 2 * rise * next / (rise + next);
    }
}
