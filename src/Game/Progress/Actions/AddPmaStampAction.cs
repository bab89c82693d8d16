/*
 * Adds stamps through the premium account manager and describes them for the reward cells. Execute
 * needs that service, so IsSupported is false while it isn't registered. The name and the amount
 * with name are both the bare number, so the word for a stamp comes in just through the
 * description and the tooltip title.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Progress.PremiumAccount;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Stamps the card of the premium account.</summary>
public class AddPmaStampAction : RewardAction
{
    public int Amount { get; set; }

    public override bool IsSupported => ServiceLocator.HasService<IPremiumAccountManager>();
    /// <summary>
    /// Has the highest sort value of the enum, 4, behind experience at 3.
    /// </summary>
    public override ActionSortValue SortValue => ActionSortValue.Stamp;

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<IPremiumAccountManager>().AddStamp(Amount);

    public override string GetIconName() => "icon_pma_stampcard";

    public override string GetAmountText() => Digits(Amount);

    public override string GetName() => GetAmountText();

    public override string GetAmountWithName() => GetAmountText();

    public override string GetDescription() => Loca.Get("add_pma_stamp_action_text", "amount", GetAmountText());

    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) =>
        new ToolTipConfig(Loca.Get("pma_stamp"), GetDescription(), trigger);
}
