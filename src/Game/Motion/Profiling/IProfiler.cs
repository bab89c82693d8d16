namespace Halvorn.Fennic.Motion.Profiling;

/// <summary>Times scopes that lie within each other.</summary>
public interface IProfiler
{
    /// <summary>Each scope before those within it.</summary>
    IEnumerable<ProfileRecord> Records { get; }

    void Push(string tag);

    /// <returns>How many microseconds the scope took.</returns>
    double Pop();

    void ResetAll();
}
