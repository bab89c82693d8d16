namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>An achievement as the platform's game service has it. At 100 percent it is unlocked.</summary>
public readonly record struct PlatformAchievement(string Id, double PercentCompleted);
