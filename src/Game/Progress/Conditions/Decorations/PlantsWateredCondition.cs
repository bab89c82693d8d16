/*
 * Follows a single statistic for all watered plants, and a click leads to one that is thirsty.
 */
using Halvorn.Fennic.Features.Decorations.Watering;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Decorations;

/// <summary>Counts the plants that are watered, also by gardeners.</summary>
public class PlantsWateredCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_PLANTS_WATERED;
    protected override string IconName => "giessen";
    protected override bool StepsComeFast => true;

    public override string GetTaskText() => Say("task_plants_watered_text");

    /// <summary>
    /// Decorations without a water module give null, which isn't true, so they are passed over. If
    /// none needs water, Focus is given null.
    /// </summary>
    public override void OnClick() => Focus(OwnThings(GameEntityTypeZaz.DECORATIONS)
        .FirstOrDefault(static plant => plant.GetModule<DecorationWaterModule>()?.NeedsWater == true));
}
