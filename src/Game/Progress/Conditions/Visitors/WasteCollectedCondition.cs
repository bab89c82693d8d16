/*
 * Follows the statistic of collected waste, and leads a click to something that can still be
 * collected.
 */
using Halvorn.Fennic.Features.Waste.Bins;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Visitors;

/// <summary>Counts the litter that is picked up or emptied from bins, also by the staff.</summary>
public class WasteCollectedCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_WASTE_COLLECTED;
    protected override string IconName => "icon_mood_reason_waste";
    /// <summary>
    /// After one fading text ShowFadingText stays false for five seconds; the progress isn't
    /// affected.
    /// </summary>
    protected override bool StepsComeFast => true;

    public override string GetTaskText() => Say("task_waste_collected_text");

    /// <summary>
    /// Lying litter comes first; a building without a bin gives null, which fails the comparison.
    /// </summary>
    public override void OnClick() => Focus(OwnThings(GameEntityTypeZaz.WASTE).FirstOrDefault()
        ?? OwnThings(GameEntityTypeZaz.BUILDINGS).FirstOrDefault(static bin => bin.GetModule<WasteBinModule>()?.CurrentWaste >= 1));
}
