namespace Halvorn.Fennic.Motion.Profiling;

/// <summary>One line of a profile, with its times in microseconds.</summary>
/// <param name="Fresh">The scope was entered in the latest pass.</param>
/// <param name="Tag">Its whole path, as "ROOT/ChartTrails/Flood".</param>
public readonly record struct ProfileRecord(bool Fresh, int Depth, string Tag, double Last, double Peak, double Average);
