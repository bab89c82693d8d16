/*
 * Rewards the player with experience. The base class works out the amount, which may depend on his
 * level, remembers it and calls Grant, which hands it to the level provider.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Hud;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives the player experience.</summary>
public class GrantXpAction : GrowingRewardAction, IXpAction
{
    public override ActionSortValue SortValue => ActionSortValue.Xp;

    public override string GetIconName() => "icon_level";

    public override string GetName() => Loca.Get("xp_amount", "amount", GetAmountText());

    public override string GetAmountWithName() => GetName();

    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) =>
        new ToolTipConfig(Loca.Get("grant_xp_action_title"), Loca.Get("grant_xp_action_text", "amount", GetAmountText()), trigger);

    /// <summary>
    /// Shows Granted, not Total: this very experience may have raised the level, and Total would
    /// then be worked out for the new one.
    /// </summary>
    public override bool PlayExecuteEffect(Vector2 startPosition) =>
        Fly(GetIconName(), startPosition, LevelBar.XP_DROP_LOCATION, Granted, "XPSparcleEffect");

    protected override void Grant(int amount) => ServiceLocator.GetService<IUserLevelProvider>().GrantXp(amount);
}
