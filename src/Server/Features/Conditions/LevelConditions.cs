using Halvorn.Fennic.Rules.Conditions;
using Halvorn.Fennic.Rules.Triggers;
using Halvorn.Fennic.Server.Features.Levels;

namespace Halvorn.Fennic.Server.Features.Conditions;

/// <summary>Counts for the conditions that are about the player's level.</summary>
internal sealed class LevelConditions(PlayerLevels levels) : IFeature
{
    [Condition]
    public int LevelReached(Player player) => player.Get<Experience>().Level;

    /// <summary>Once for each of its levels. The player may be a level further by the time that the game tells of it.</summary>
    [Condition]
    public bool RepeatingLevelReached(Player player, int executions = 0, int startLevel = 0, int levelRepeatSteps = 0, int maxLevel = 0) =>
        executions < Enumerable.Range(1, player.Get<Experience>().Level)
            .Count(new LevelSteps(startLevel, levelRepeatSteps, maxLevel).Contains);

    [Condition]
    public bool LevelPercentReached(Player player, int level = 0, int percent = 0)
    {
        var own = player.Read<Experience>();
        var (start, end) = (levels.NeededFor(own.Level), levels.NeededFor(own.Level + 1));
        return Marks.IsLevelShareReached(own.Level, own.Xp - start, end - start, (level, percent));
    }

    [Condition]
    public long XpCollected(Player player) => player.Read<Experience>().Xp;
}
