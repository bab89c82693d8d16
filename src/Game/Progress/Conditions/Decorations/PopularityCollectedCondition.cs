/*
 * Follows the statistic of collected popularity, for one sub type of decoration or for all. The
 * sub type chooses the field, the second picture and the text, while the main picture stays the
 * same.
 */
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Rules.Statistics;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Decorations;

/// <summary>Adds up the popularity of the decorations that are placed for the first time.</summary>
public class PopularityCollectedCondition : StatisticChangedCondition
{
    [JsonProperty("decoration_sub_type")]
    public DecorationSubType? SubType { get; set; }

    protected override string StatisticField => Counters.PopularityCollected($"{SubType}");
    protected override string IconName => "icon_besucher4";

    /// <summary>
    /// Just these four have a second picture; another sub type, or none, gives null.
    /// </summary>
    protected override string? AdditionalIconName =>
        SubType is DecorationSubType.Flower or DecorationSubType.Bush or DecorationSubType.Tree or DecorationSubType.Border
            ? Key("icon_om_filter_inactive", SubType) : null;

    /// <summary>
    /// Without a sub type the text has a key of its own, not built by Key.
    /// </summary>
    public override string GetTaskText() =>
        Say(SubType is null ? "task_popularity_collected_text" : Key("task_popularity_collected_subtype", SubType, "text"));

    public override void OnClick() => ExplainPopularity();
}
