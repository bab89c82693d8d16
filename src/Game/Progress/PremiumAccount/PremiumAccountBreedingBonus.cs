/*
 * Describes a higher chance in breeding, either for one enclosure type or for twins or triplets.
 * Source, percent and enclosure type come from JSON and go into the modifier of the base class.
 * Whether it applies to a park depends also on the enclosure types that the park's shop sells.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>A better chance of a baby in one type of enclosure, or of several babies at once.</summary>
public sealed class PremiumAccountBreedingBonus : PremiumAccountBonus
{
    public enum BonusType { Enclosure, Twins, Triplets }

    [JsonProperty("source")] public BonusType ChanceSource { get; set; }
    [JsonProperty] public int ChancePercent { get; set; }
    [JsonProperty] public EnclosureType enclosureType { get; set; }

    /// <summary>
    /// 0 for an enclosure bonus, which isn't tied to a number of babies.
    /// </summary>
    public int BabyAmount => ChanceSource switch { BonusType.Twins => 2, BonusType.Triplets => 3, _ => 0 };
    /// <summary>
    /// Here the amount stands inside the translated text, so the base class's way of putting it in
    /// front would show it twice.
    /// </summary>
    public override string DisplayNameAndAmount => Loca.Get($"{Key}_name", "amount", DisplayAmount, "parks", GetTranslatedParks());
    public override PremiumBonus Modifier => ModifierOf(ChanceSource, ChancePercent, enclosureType);

    /// <summary>
    /// Only enclosure bonuses name their type, as each has its own icon and text; twins give just
    /// "pma_bonus_breeding_twins".
    /// </summary>
    protected override string Key =>
        $"pma_bonus_breeding_{Word(ChanceSource)}" + (ChanceSource == BonusType.Enclosure ? $"_{Word(enclosureType)}" : "");

    /// <summary>
    /// The percent is relative: a chance of 20 with 50 percent becomes 30, not 70.
    /// </summary>
    public int CalcChance(int baseChance) => Raised(baseChance, ChancePercent);

    public int GetBonusAmount(int baseChance) => CalcChance(baseChance) - baseChance;

    /// <summary>
    /// The list of parks alone isn't enough here, so the modifier also gets the enclosure types on
    /// sale.
    /// </summary>
    public override bool AppliesToPark(ParkType parkType) => Modifier.AppliesTo(parkType, EnclosureTypesSoldIn(parkType));

    /// <summary>
    /// Gives nothing for a park without a template or without an enclosure category in its shop.
    /// </summary>
    private static IEnumerable<string> EnclosureTypesSoldIn(ParkType parkType) =>
        from park in ServiceLocator.GetService<IAllParksManager>().ParkTemplates
        where park.Type == parkType
        from type in park.MainCategories.FirstOrDefault(static main => main.Category == ShopCategory.Enclosure)?.SubCategories ?? []
        select $"{type}";
}
