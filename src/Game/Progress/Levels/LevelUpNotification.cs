namespace Halvorn.Fennic.Progress.Levels;

/// <summary>The popup for a new level.</summary>
public sealed class LevelUpNotification;
