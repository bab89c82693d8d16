namespace Halvorn.Fennic.Rules.Events;

/// <summary>When an event takes place, in Unix seconds.</summary>
/// <param name="Start">From this second on the player can join it.</param>
/// <param name="End">What it does stays until it is removed, but nothing new is gained.</param>
/// <param name="Remove">From this second on nothing is left of it.</param>
public readonly record struct EventDates(long Start, long End, long Remove)
{
    public bool AreInOrder => Start < End && End <= Remove;

    public bool IsOpen(long now) => Start <= now && now < End;

    public bool HasEnded(long now) => End <= now;

    public bool IsGone(long now) => Remove <= now;

    /// <summary>It returns each year, so there has been a last time whenever it is not on.</summary>
    public bool IsOver(long now) => now < Start || IsGone(now);
}
