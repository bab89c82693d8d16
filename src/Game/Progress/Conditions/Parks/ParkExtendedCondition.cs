using Halvorn.Fennic.Rules.Statistics;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Parks;

/// <summary>Counts the pieces of land that the player gains.</summary>
public class ParkExtendedCondition : StatisticChangedCondition
{
    [JsonProperty("park_template_id")]
    public string? ParktemplateId { get; set; }

    protected override string StatisticField => Counters.ParkExtended(ParktemplateId);
    protected override string IconName => "icon_achievement_expansion_expert";
    protected override string? Region => ParktemplateId;

    public override string GetTaskText() => Say("task_extend_park");

    public override string GetTooltip() => GetProgressNumberText();
}
