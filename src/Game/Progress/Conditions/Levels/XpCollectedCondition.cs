/*
 * Shows the player's whole Xp as progress, not just the part gained in the current level, and
 * reads it again from the level provider with each XpChanged.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.Levels;

namespace Halvorn.Fennic.Progress.Conditions.Levels;

/// <summary>Counts the player's experience.</summary>
public class XpCollectedCondition : VOTaskCondition
{
    protected override string IconName => "icon_level";
    protected override bool StepsComeFast => true;

    public override string GetTaskText() => Say("xp_collected_condition_text");

    protected override void Init() => RefreshOn<XpChanged>();

    protected override long CalcProgress() => ServiceLocator.GetService<IUserLevelProvider>().Level!.Xp;
}
