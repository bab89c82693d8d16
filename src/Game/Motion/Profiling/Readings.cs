namespace Halvorn.Fennic.Motion.Profiling;

/// <summary>The last, the peak and the average of a series of measurements; old ones fade.</summary>
internal struct Readings
{
    public const long AVG_SAMPLE_COUNT = 100;

    private double sum, peakTreshold;

    /// <summary>Counted by the owner, before it adds the frame's reading.</summary>
    public long Frames { get; set; }

    public double Last { get; private set; }
    public double Peak { get; private set; }
    public readonly double Average => sum / Math.Max(1, Math.Min(Frames, AVG_SAMPLE_COUNT));

    public void Add(double reading)
    {
        Last = reading;

        // A peak stays until a reading passes a mark that starts at twice its height and sinks.
        if (reading > peakTreshold) (Peak, peakTreshold) = (reading, 2 * reading);
        peakTreshold *= 0.95f;

        if (Frames > AVG_SAMPLE_COUNT) sum *= AVG_SAMPLE_COUNT / (AVG_SAMPLE_COUNT + 1f);
        sum += reading;
    }
}
