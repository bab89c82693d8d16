/*
 * Compares ParkId with the template of the player's own loaded park each time the park is
 * switched.
 */
using System.ComponentModel;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Progress.Conditions.Parks;

/// <summary>The player is in one of his parks, or went to see a friend from there.</summary>
public class BeInParkCondition : VOTaskCondition, IParkCondition
{
    [ParkTemplateIdField(canBeNull: false), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string ParkId { get; set; } = "";

    /// <summary>
    /// The id is part of the keys for icon and name: "park_a" gives "icon_park_a" and
    /// "park_a_name".
    /// </summary>
    protected override string IconName => $"icon_{ParkId}";

    public override string GetTaskText() => Say("be_in_park_condition_text", "park", Loca.Get($"{ParkId}_name"));

    public override string GetTooltip() => Say("be_in_park_condition_tooltip");

    public override void OnClick() => ShowTip("tip_worldmap");

    protected override void Init() => RefreshOn<ParkSwitchedMessage>();

    /// <summary>
    /// OwnPark ignores whose park is on the screen, which is why a visit doesn't end it.
    /// </summary>
    protected override long CalcProgress() => Specimens.OwnPark == ParkId ? 1 : 0;
}
