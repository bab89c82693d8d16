/*
 * Follows the counter of edited terrain, either for one kind or, without TerrainTemplateId, for
 * terrain in general. The same choice decides the icon and the text.
 */
using System.ComponentModel;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Conditions.Parks;

/// <summary>Counts the terrain that is painted and paid for.</summary>
public class TerrainEditedCondition : StatisticChangedCondition
{
    [ExcelField("Terrain", "identifier", canBeNull: true), TypeConverter(typeof(ExcelFieldConverter))]
    public string? TerrainTemplateId { get; set; }

    protected override string StatisticField => Counters.TerrainEdited(TerrainTemplateId);
    protected override string IconName => Given(TerrainTemplateId) ? $"icon_{TerrainTemplateId}" : "icon_terrain_quest";
    /// <summary>
    /// The small extra icon marks the task as drawing, since the main one then shows just the
    /// terrain.
    /// </summary>
    protected override string? AdditionalIconName => Given(TerrainTemplateId) ? "icon_terrain_draw" : null;

    public override string GetTaskText() => Given(TerrainTemplateId)
        ? Say("terrain_type_edited_condition_text", "terrain", Loca.Get($"{TerrainTemplateId}_name"))
        : Say("terrain_edited_condition_text");

    /// <summary>
    /// The tip is handed to Enter as an action, and not shown directly.
    /// </summary>
    public override void OnClick() => Enter(UnlockableFeature.TerrainEditor, () => ShowTip("tip_terrain"));
}
