namespace Halvorn.Fennic.Motion.Profiling;

/// <summary>For which share of the time, from 0 to 1, something was in use.</summary>
public readonly record struct LoadRecord(string Tag, double Last, double Peak, double Average);
