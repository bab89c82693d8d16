/*
 * Describes a percentage on money, for one of three sources. The source and the percent come from
 * JSON; the base class turns them into the modifier and the texts.
 */
using Halvorn.Fennic.Rules.Modifiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>More money from a till, or a lower price for helping all friends.</summary>
public sealed class PremiumAccountBalanceBonus : PremiumAccountBonus
{
    public enum BonusType { TicketOffice, Store, HelpAllFriends }

    [JsonProperty("source")] public BonusType BalanceSource { get; set; }
    [JsonProperty] public int BalancePercent { get; set; }

    public override PremiumBonus Modifier => ModifierOf(BalanceSource, BalancePercent);

    protected override string Key => $"pma_bonus_balance_{Word(BalanceSource)}";

    /// <summary>
    /// With 10 percent, 200 becomes 220, and GetBonusAmount gives the 20 between them.
    /// </summary>
    public int CalcAmount(int baseAmount) => Raised(baseAmount, BalancePercent);

    public int GetBonusAmount(int baseAmount) => CalcAmount(baseAmount) - baseAmount;
}
