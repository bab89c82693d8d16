namespace Halvorn.Fennic.Rules.Timing;

/// <summary>When a clock counts as set back, so that all that was written down by it has to follow.</summary>
public static class ClockDrift
{
    /// <summary>Clocks are put right by this much all the time, and nobody minds waiting so long.</summary>
    public static readonly TimeSpan Usual = TimeSpan.FromMinutes(1);
}
