using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Server.Features.Statistics;

/// <summary>
/// Counts what a player does. Tasks and achievements live from these counters, and the client never sends its own: whatever it counts for a
/// command is counted here for the same command.
/// </summary>
[Document("Statistics")]
internal sealed class PlayerStatistics
{
    public Dictionary<string, double> Counters { get; set; } = [];

    public double this[string name]
    {
        get => Counters.GetValueOrDefault(name);
        set => Counters[name] = value;
    }

    /// <param name="tallies">What <see cref="Tallies"/> says of the deed.</param>
    public void Raise(Tally[] tallies)
    {
        foreach (var tally in tallies) this[tally.Key] = tally.After((float)this[tally.Key]);
    }
}
