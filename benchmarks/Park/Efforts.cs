namespace Halvorn.Benchmarks.Park;

/// <summary>What a number of frames have taken.</summary>
internal sealed class Efforts(IReadOnlyList<Effort> frames)
{
    /// <summary>Of all frames: the game's ticks and other programs fall into a few.</summary>
    public Effort Middle => new(
        MiddleOf(static frame => frame.Time), MiddleOf(static frame => frame.Processor), (long)MiddleOf(static frame => frame.Garbage));

    /// <summary>The one for which the player waits longest.</summary>
    public Effort Longest => frames.MaxBy(static frame => frame.Time);

    public override string ToString() =>
        $"{frames.Average(static frame => frame.Processor):F1} ms of the thread's time a frame, {frames.Max(static frame => frame.Processor):F0} "
        + $"at most; {frames.Average(static frame => frame.Time):F1} ms by the clock, {Longest.Time:F0} at most; "
        + $"{frames.Average(static frame => frame.Garbage):F0} bytes of garbage, {Middle.Garbage} in the middle one";

    private double MiddleOf(Func<Effort, double> part) => frames.Select(part).Order().ElementAt(frames.Count / 2);
}
