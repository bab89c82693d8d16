/*
 * Makes a park available to the player and, if GrantPark is set, unlocks it for him too. As a
 * reward it is shown with fixed texts, whichever park it is and whether or not it is a present.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Lets the player buy a park, or makes him a present of it.</summary>
public class UnlockParkAction : RewardAction
{
    [ParkTemplateIdField(canBeNull: false), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string TemplateId { get; set; } = "";

    public bool GrantPark { get; set; }

    protected override string UnlockedId => TemplateId;

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        var parks = ServiceLocator.GetService<IAllParksManager>();
        // Done in both cases, and before UnlockPark, so a granted park has been made available
        // first.
        parks.MakeParkAvailable(TemplateId);
        if (GrantPark) parks.UnlockPark(TemplateId);
    }

    public override string GetIconName() => "map";

    public override string GetName() => Loca.Get("unlock_park_action_name");

    public override string GetAmountText() => "";

    /// <summary>
    /// The amount is empty, so the inherited form would give the name with a space in front.
    /// </summary>
    public override string GetAmountWithName() => GetName();

    public override string GetDescription() => Loca.Get("unlock_park_action_desc");

    public override ProductRarity GetRarity() => ProductRarity.Legendary;

    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) =>
        new ToolTipConfig(Loca.Get("tt_unlock_park_action_title"), Loca.Get("tt_unlock_park_action_text"), trigger);
}
