/*
 * Follows the statistic of started breedings and sends the player to the nursery.
 */
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Breeding;

/// <summary>Counts the breedings that are started.</summary>
public class BreedingsStartedCondition : StatisticChangedCondition
{
    /// <summary>
    /// Without a current breeding manager nothing could raise the count, so the condition reports
    /// itself as unsupported.
    /// </summary>
    public override bool IsSupported => IBreedingManager.Current is not null;

    protected override string StatisticField => StatisticTypes.TYPE_BREEDINGS_STARTED;
    protected override string IconName => "icon_start_breeding";

    public override string GetTaskText() => Say("task_breedings_started_text");

    public override void OnClick() => OpenNursery();
}
