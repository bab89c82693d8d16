namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>A level of the season and the experience from which to which it reaches. The last one has no room.</summary>
public sealed record VOSeasonPassLevel(int CurrentLevel, long CurrentLevelXp, long NextLevelXp) : ISeasonPassLevel;
