/*
 * Follows the counter of gained land, for the park named by ParktemplateId, and leads the player
 * to the next piece to buy. Listening and adding up are left to StatisticChangedCondition.
 */
using System.ComponentModel;
using Halvorn.Core.Cells;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Rules.Statistics;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Parks;

/// <summary>Counts the pieces of land that the player gains.</summary>
public class ParkExtendedCondition : StatisticChangedCondition
{
    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    [JsonProperty("park_template_id")]
    public string? ParktemplateId { get; set; }

    /// <summary>
    /// The id may be null, and goes to the counter's name as it is.
    /// </summary>
    protected override string StatisticField => Counters.ParkExtended(ParktemplateId);
    protected override string IconName => "icon_achievement_expansion_expert";
    protected override string? Region => ParktemplateId;

    public override string GetTaskText() => Say("task_extend_park");

    public override string GetTooltip() => GetProgressNumberText();

    /// <summary>All signs look alike: it shows the one that can be had first.</summary>
    public override void OnClick()
    {
        var land = ServiceLocator.GetService<IExtensionManager>();
        // Of the available pieces it takes the one with the lowest level, and the first of those
        // that tie. The focus goes to the middle: CellX 10 and Width 4 give 12.
        if (land.GetExtensions().Where(piece => land.ExtensionAvailable($"{piece.extension_id}")).MinBy(piece => piece.Level) is { } next)
            Focus(Cell.GetCell(next.CellX + next.Width / 2, next.CellY + next.Height / 2));
    }
}
