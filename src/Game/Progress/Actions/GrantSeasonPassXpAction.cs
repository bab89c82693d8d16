/*
 * Adds a set amount of experience to the season pass through its manager, and describes that
 * amount as a reward. Execute changes the progress, while the texts are built from Amount alone
 * and read the same before and after.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Progress.SeasonPass;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Takes the player on in the season pass.</summary>
public class GrantSeasonPassXpAction : RewardAction
{
    public int Amount { get; set; }

    /// <summary>
    /// Execute fetches the manager without a check, so a game without a season pass has to be ruled
    /// out here.
    /// </summary>
    public override bool IsSupported => ServiceLocator.HasService<ISeasonPassManager>();
    public override ActionSortValue SortValue => ActionSortValue.Xp;

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<ISeasonPassManager>().AddSeasonPassXP(Amount, Vector2.Zero);

    public override string GetIconName() => "icon_seasonpass_level";

    public override string GetAmountText() => Digits(Amount);

    public override string GetName() => Loca.Get("season_pass_xp_amount", "amount", GetAmountText());

    /// <summary>
    /// The localized name already contains the amount, and the inherited form would put it in front
    /// a second time.
    /// </summary>
    public override string GetAmountWithName() => GetName();

    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) => new ToolTipConfig(
        Loca.Get("grant_season_pass_xp_action_title"), Loca.Get("grant_season_pass_xp_action_text", "amount", GetAmountText()), trigger);

    /// <summary>The season pass has let it fly already.</summary>
    public override bool PlayExecuteEffect(Vector2 startPosition) => true;
}
