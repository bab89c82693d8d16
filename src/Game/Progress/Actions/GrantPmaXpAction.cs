/*
 * Grants experience to the premium account through the level manager that its service supplies,
 * and describes the amount for the reward cells. IsSupported guards Execute, which can't do
 * without the service.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Progress.PremiumAccount;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives the premium account experience.</summary>
public class GrantPmaXpAction : RewardAction, IXpAction
{
    public int Amount { get; set; }

    public override bool IsSupported => ServiceLocator.HasService<IPremiumAccountManager>();
    /// <summary>
    /// Sorts with the value 0, ahead of currencies at 2 and of stamps at 4.
    /// </summary>
    public override ActionSortValue SortValue => ActionSortValue.Follower;
    public override FeaturedType Featured => FeaturedType.None;

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<IPremiumAccountManager>().GetLevelManager().GrantXp(Amount);

    public override string GetIconName() => "icon_pma_premium_account_xp";

    public override string GetAmountText() => Digits(Amount);

    /// <summary>
    /// The text already contains the number, so GetAmountWithName returns it unchanged; putting the
    /// amount in front would show it twice.
    /// </summary>
    public override string GetName() => Loca.Get("xp_amount", "amount", GetAmountText());

    public override string GetAmountWithName() => GetName();

    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) =>
        new ToolTipConfig(Loca.Get("pma_grant_xp_action_title"), Loca.Get("pma_grant_xp_action_text", "amount", GetAmountText()), trigger);
}
