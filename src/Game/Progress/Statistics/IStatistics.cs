namespace Halvorn.Fennic.Progress.Statistics;

/// <summary>Counts what the player does. The server counts the same by itself.</summary>
public interface IStatistics
{
    /// <summary>0 for what has never happened.</summary>
    float GetStatValue(string name);

    void IncrementStat(string name, float amount = 1);

    void SetStat(string name, float value);

    IReadOnlyDictionary<string, float> Stats { get; }

    /// <summary>Takes counters from the server.</summary>
    void UpdateStatistics(IReadOnlyDictionary<string, float> statistics);
}
