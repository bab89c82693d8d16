/*
 * Leaves the counting to its base class and gives it a statistic, an icon and texts.
 */
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Upgrades;

/// <summary>Counts the upgrades that are started.</summary>
public class UpgradesStartedCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_UPGRADES_STARTED;
    protected override string IconName => "icon_level_aufstieg";

    public override string GetTaskText() => Say("task_upgrades_started_text");

    /// <summary>
    /// Capped at the target: 7 of 5 shows as 5.
    /// </summary>
    public override string GetTooltip() => GetProgressNumberText();
}
