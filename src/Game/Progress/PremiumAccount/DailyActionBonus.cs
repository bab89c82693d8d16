/*
 * Wraps an action as a bonus of the premium account, and takes icon and texts from it as far as it
 * can be shown; otherwise they are empty.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Modifiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>A present for each day.</summary>
public sealed class DailyActionBonus : PremiumAccountBonus
{
    /// <summary>
    /// Never null by default, so that Equals can ask for its class even if the content names no
    /// action.
    /// </summary>
    [JsonProperty] public IAction Action { get; set; } = new NullAction();

    public override string Icon => Shown?.GetIconName() ?? "";
    public override string DisplayAmount => Shown?.GetAmountText() ?? "";
    public override string DisplayNameAndAmount => Loca.Get($"{Key}_name", "desc", Shown?.GetAmountWithName() ?? "");
    public override PremiumBonus? Modifier => null;

    protected override string Key => "pma_bonus_daily_generic";

    /// <summary>None for an action or a product that this version of the game doesn't know.</summary>
    private IVisualizableAction? Shown => Action is ProductRewardAction { IsSupported: false } ? null : Action as IVisualizableAction;

    /// <summary>
    /// Products are the same if their ids agree; other actions if their classes do, whatever the
    /// amount. A present of 50 thus equals one of 100 of the same class.
    /// </summary>
    public override bool Equals(IPremiumAccountBonus other) => other is DailyActionBonus { Action: var theirs }
        && (theirs is AddProductAction present
            ? (Action as AddProductAction)?.ProductId == present.ProductId
            : Action.GetType() == theirs.GetType());
}
