/*
 * Follows the one statistic that Counters.Upgraded names for a building type and a park, either of
 * which may be left out. The park also serves as Region, and a click focuses on a building of the
 * type.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Statistics;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Upgrades;

/// <summary>Counts the stages by which buildings of one type rise.</summary>
public class UpgradeBuildingTypeFinishedCondition : StatisticChangedCondition
{
    [JsonProperty("sub_type")]
    public BuildingType? BuildingType { get; set; }

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override string StatisticField => Counters.Upgraded(BuildingType?.TypeString, ParkTemplateId);
    protected override string IconName => "icon_level_aufstieg";
    protected override string? Region => ParkTemplateId;

    /// <summary>
    /// Key drops a missing type, which leaves "task_finish_upgrade_building_type_text".
    /// </summary>
    public override string GetTaskText() => Say(Key("task_finish_upgrade_building_type", BuildingType?.TypeString, "text"));

    /// <summary>
    /// Without such a building FirstOrDefault gives null, and Focus does nothing.
    /// </summary>
    public override void OnClick() => Focus(OwnThings(GameEntityTypeZaz.BUILDINGS)
        .FirstOrDefault(building => building.GetModule<BuildingDataProvider>()?.BuildingType == BuildingType));
}
