namespace Halvorn.Fennic.Motion.Profiling;

/// <summary>Measures for which share of a watched period something is in use.</summary>
public interface ILoadMonitor
{
    IEnumerable<LoadRecord> Records { get; }

    void StartUse(string tag);
    void StopUse(string tag);

    /// <summary>Ends the period before, and begins the next.</summary>
    void Watch(string tag);

    void Unwatch(string tag);
    void ResetAll();
}
