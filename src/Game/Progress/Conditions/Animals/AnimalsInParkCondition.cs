/*
 * Combines park, enclosure type and rarity in one Sought, which serves both for counting and for
 * filtering the shop. A filter that is null sets no limit.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Conditions;
using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Progress.Conditions.Animals;

/// <summary>Counts the player's animals, or those of one type of enclosure or of some rarities.</summary>
public class AnimalsInParkCondition : CountInParksCondition<VOAnimal>
{
    public EnclosureType? Category { get; set; }

    public ProductRarity? Rarity { get; set; }

    public EnumOperator? RarityOperator { get; set; }

    protected override Sought Sought => new(ParkTemplateId, Kind: $"{Category}", Rarity: Rarity, Operator: RarityOperator);
    protected override string? Region => ParkTemplateId;

    /// <summary>
    /// Rarity wins over the enclosure type: with both set the rarity icon is shown, with neither
    /// the herd icon.
    /// </summary>
    protected override string IconName =>
        Rarity is not null ? "icon_achievement_rarity_expert" : CategoryIcon(Category) ?? "icon_achievement_herd_expert";

    /// <summary>
    /// The rarity is named only if no enclosure type is set; otherwise the text is chosen by the
    /// type.
    /// </summary>
    public override string GetTaskText() => Category is null && Rarity is not null
        ? Say("task_animals_rarity_in_park_text", "rarity", Loca.Get(Key("product_rarity", Rarity)))
        : Say(Key("task_animals", Category, "in_park_text"));

    /// <summary>
    /// Each template is turned into a specimen first, because Sought judges those. The shop thus
    /// offers what would also count.
    /// </summary>
    public override void OnClick() => OpenShop(thing => Sought.Matches(Specimens.Of(thing)), ShopCategory.Animal, CategoryOf(Category));
}
