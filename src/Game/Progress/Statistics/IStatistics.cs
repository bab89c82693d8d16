using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Statistics;

/// <summary>Counts what the player does. The server counts the same by itself.</summary>
public interface IStatistics
{
    /// <summary>0 for what has never happened.</summary>
    float GetStatValue(string name);

    /// <summary>What a row of the rankings counts by now.</summary>
    int GetRankedCount(string row);

    /// <summary>Counts a deed.</summary>
    /// <param name="tallies">What <see cref="Tallies"/> says of it, to the server as well.</param>
    void Raise(Tally[] tallies);

    void IncrementStat(string name, float amount = 1);

    void SetStat(string name, float value);

    IReadOnlyDictionary<string, float> Stats { get; }

    /// <summary>Takes counters from the server.</summary>
    void UpdateStatistics(IReadOnlyDictionary<string, float> statistics);
}
