using Halvorn.Fennic.Progress.SystemLog;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>The level that a line of the player's log tells of.</summary>
public sealed record LevelUpEntryData(int Level) : IEntryData;
