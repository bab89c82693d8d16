namespace Halvorn.Fennic.Rules.Triggers;

/// <summary>The levels at which something comes again.</summary>
/// <param name="Start">The first.</param>
/// <param name="Step">From one to the next; 0 if there is only the first.</param>
/// <param name="Max">None is above it; 0 if there is no end.</param>
public readonly record struct LevelSteps(int Start, int Step, int Max)
{
    public bool Contains(int level) =>
        level >= Start && (Max <= 0 || level <= Max) && (Step == 0 ? level == Start : (level - Start) % Step == 0);
}
