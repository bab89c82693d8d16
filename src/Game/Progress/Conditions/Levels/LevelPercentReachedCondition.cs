/*
 * Compares the experience gained within the current level with the width of that level, and looks
 * again on XpChanged and LevelUp.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Conditions;

namespace Halvorn.Fennic.Progress.Conditions.Levels;

/// <summary>The player has come a share of the way through a level, or further.</summary>
public class LevelPercentReachedCondition : StateCondition<XpChanged>
{
    public int Level { get; set; }

    public int Percent { get; set; }

    /// <summary>
    /// For a level from 1000 to 1500 and 1200 Xp, it passes 200 and 500. Without a level it is
    /// false.
    /// </summary>
    protected override bool IsSo => ServiceLocator.GetService<IUserLevelProvider>().Level is { } own
        && Marks.IsLevelShareReached(own.Level, own.Xp - own.CurrentLevelXp, own.NextLevelXp - own.CurrentLevelXp, (Level, Percent));

    public override string GetProgressText() => "";

    protected override void Init()
    {
        base.Init();
        RefreshOn<LevelUp>();
    }
}
