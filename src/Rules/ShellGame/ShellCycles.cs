namespace Halvorn.Fennic.Rules.ShellGame;

/// <summary>
/// The times of a shell game, in whole seconds. It has four cycles of the same length: in each of the first three the player may open one
/// shell, and the last one is for the offers that are left.
/// </summary>
public readonly record struct ShellCycles(long Start, int Length)
{
    private const int Count = 4;

    public long End => Start + Count * (long)Length;

    public bool RunsAt(long now) => Start < now && now <= End;

    public bool IsLastCycle(long now) => End - now < Length;

    public long SinceCycleBegan(long now) => (now - Start) % Length;

    public long UntilNextCycle(long now) => Length - SinceCycleBegan(now);

    /// <summary>Below 0 when it has begun.</summary>
    public long UntilLastCycle(long now) => End - Length - now;

    public bool IsThisCycle(long opened, long now) => opened >= now - SinceCycleBegan(now);
}
