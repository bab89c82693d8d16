/*
 * Takes its progress from the player's level itself, so the target is a level number and not a
 * number of level-ups.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Levels;

namespace Halvorn.Fennic.Progress.Conditions.Levels;

/// <summary>The player has reached the level that is its target.</summary>
public class LevelReachedCondition : VOCondition
{
    public override string GetTaskText() => "";

    public override string GetProgressText() => $"{Loca.Get("condition_level_reached_text")} {GetProgressNumberText()}";

    /// <summary>
    /// The message already carries the new level, so nothing is looked up.
    /// </summary>
    protected override void Init() => ListenTo<LevelUp>(message => Progress = message.NewLevel.Level);

    protected override long CalcProgress() => ServiceLocator.GetService<IUserLevelProvider>().Level!.Level;
}
