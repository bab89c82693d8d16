/*
 * Compares the premium account's level with a target, reading it once through the manager and then
 * following level-up messages.
 */
using Halvorn.Fennic.Progress.PremiumAccount;

namespace Halvorn.Fennic.Progress.Conditions.Accounts;

/// <summary>The premium account has reached the level that is its target.</summary>
public class PmaLevelReachedCondition : VOTaskCondition
{
    protected override string IconName => "icon_scroll";

    public override string GetTaskText() => Say("pma_level_reached_condition_text");

    public override void OnClick() => ShowTip("tip_pma_level");

    /// <summary>
    /// The message carries the level itself, so it replaces Progress instead of adding to it.
    /// </summary>
    protected override void Init() => ListenTo<PremiumAccountLevelUpMessage>(message => Progress = message.NewLevel);

    /// <summary>
    /// Without a premium account manager, the level counts as 0.
    /// </summary>
    protected override long CalcProgress() => FindService<IPremiumAccountManager>()?.GetPremiumAccount().CurrentLevel ?? 0;
}
