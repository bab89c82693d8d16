/*
 * Shows a level's number and its experience bounds, equal at the last level.
 */
namespace Halvorn.Fennic.Progress.SeasonPass;

/// <inheritdoc cref="VOSeasonPassLevel"/>
public interface ISeasonPassLevel
{
    int CurrentLevel { get; }
    long CurrentLevelXp { get; }
    long NextLevelXp { get; }
}
