/*
 * Describes a premium bonus that raises the experience from one source by a percentage, as read
 * from JSON.
 */
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rules.Modifiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>More experience for one kind of work.</summary>
public sealed class PremiumAccountXpBonus : PremiumAccountBonus
{
    public enum BonusType { Gardener, Garbageman, Zookeeper, Veterinarian, PlayCareFood, WaterPlant, CollectWaste }

    [JsonProperty("source")] public BonusType XpSource { get; set; }
    [JsonProperty] public int XpPercent { get; set; }
    [JsonProperty] public EnclosureType? enclosureType { get; set; }

    public override PremiumBonus Modifier => ModifierOf(XpSource, XpPercent, enclosureType);

    /// <summary>
    /// Only PlayCareFood has a text for each enclosure type; other sources ignore it here, though
    /// the modifier still receives it.
    /// </summary>
    protected override string Key =>
        $"pma_bonus_xp_{Word(XpSource)}" + (XpSource == BonusType.PlayCareFood ? $"_{Word(enclosureType)}" : "");

    public int CalcXp(int baseXp) => Raised(baseXp, XpPercent);

    /// <summary>
    /// Derived from CalcXp, so base and bonus add up exactly to the raised value, whatever the
    /// rounding.
    /// </summary>
    public int GetBonusXp(int baseXp) => CalcXp(baseXp) - baseXp;
}
