using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Modifiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>A present for each day.</summary>
public sealed class DailyActionBonus : PremiumAccountBonus
{
    [JsonProperty("action")] public IAction Action { get; set; } = new NullAction();

    public override string Icon => "";
    public override string DisplayAmount => "";
    public override string DisplayNameAndAmount => Loca.Get($"{Key}_name", "desc", "");
    public override PremiumBonus? Modifier => null;

    protected override string Key => "pma_bonus_daily_generic";

    public override bool Equals(IPremiumAccountBonus other) =>
        other is DailyActionBonus { Action: var theirs } && Action.GetType() == theirs.GetType();
}
