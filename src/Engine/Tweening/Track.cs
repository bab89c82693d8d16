using System.Numerics;

namespace Halvorn.Engine.Tweening;

/// <summary>A smooth line through space, walked at an even pace.</summary>
public sealed class Track
{
    private const int StepsPerPart = 32;

    private readonly List<Vector3> steps = [];
    private readonly List<float> lengths = [];

    public float Length => lengths.Count > 0 ? lengths[^1] : 0;

    /// <summary>A line that goes through all the points.</summary>
    public static Track Through(params ReadOnlySpan<Vector3> points)
    {
        var track = new Track();
        for (var i = 0; i + 1 < points.Length; i++)
        {
            var (from, to) = (points[i], points[i + 1]);
            var (before, after) = (points[Math.Max(i - 1, 0)], points[Math.Min(i + 2, points.Length - 1)]);
            track.Add(from, from + (to - before) / 6, to - (after - from) / 6, to);
        }
        return track;
    }

    /// <summary>
    /// Takes other curves, for those who walk a line that changes in each frame. Each has four points: its beginning, the two that it leans to,
    /// and its end.
    /// </summary>
    public void SetCurves(params ReadOnlySpan<Vector3> points)
    {
        steps.Clear();
        lengths.Clear();
        for (var i = 0; i + 3 < points.Length; i += 4) Add(points[i], points[i + 1], points[i + 2], points[i + 3]);
    }

    /// <param name="share">Of the whole length, from 0 to 1.</param>
    public Vector3 At(float share)
    {
        if (steps.Count == 0) return Vector3.Zero;
        var wanted = Math.Clamp(share, 0, 1) * Length;
        var after = lengths.BinarySearch(wanted);
        if (after < 0) after = ~after;
        if (after <= 0) return steps[0];
        if (after >= steps.Count) return steps[^1];
        var piece = lengths[after] - lengths[after - 1];
        return piece > 0 ? Vector3.Lerp(steps[after - 1], steps[after], (wanted - lengths[after - 1]) / piece) : steps[after];
    }

    private void Add(Vector3 from, Vector3 lean, Vector3 otherLean, Vector3 to)
    {
        for (var i = steps.Count == 0 ? 0 : 1; i <= StepsPerPart; i++)
        {
            var t = (float)i / StepsPerPart;
            var left = 1 - t;
            var point = left * left * left * from + 3 * left * left * t * lean + 3 * left * t * t * otherLean + t * t * t * to;
            lengths.Add(steps.Count == 0 ? 0 : Length + Vector3.Distance(steps[^1], point));
            steps.Add(point);
        }
    }
}
