/*
 * Hands a fixed statistic, picture and text to StatisticChangedCondition; it has no settings of
 * its own, and a click leads to the parts.
 */
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Crafting;

/// <summary>Counts the dust that is gained by milling.</summary>
public class DustCollectedCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_DUST_COLLECTED;
    protected override string IconName => "icon_currency_dust";

    public override string GetTaskText() => Say("task_dust_collected_text");

    public override void OnClick() => OpenParts();
}
