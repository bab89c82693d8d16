/*
 * Describes the wanted animals in one Sought, made of park, species and level, by which the base
 * class counts. Species and level are both optional, and icon, text and click each adapt to which
 * of them is set.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Conditions;

namespace Halvorn.Fennic.Progress.Conditions.Animals;

/// <summary>Counts the player's animals of one species, or from a level up, or both.</summary>
public class AnimalInParkCondition : CountInParksCondition<VOAnimal>
{
    [ExcelField("Tiere", "identifier", canBeNull: true), TypeConverter(typeof(ExcelFieldConverter))]
    public string? ObjectId { get; set; }

    /// <summary>
    /// 0 means that the level doesn't matter; the ribbon and its number are then left out.
    /// </summary>
    public int Level { get; set; }

    protected override Sought Sought => new(ParkTemplateId, ObjectId, Level: Level);
    protected override string IconName => PictureOf(ProductOf(ObjectId)) ?? "icon_achievement_rarity_expert";
    protected override string? AdditionalIconName => Level > 0 ? "icon_ribbon" : null;
    protected override string? Region => ParkTemplateId;

    public override string? GetAdditionalIconText() => Level > 0 ? $"{Level}" : null;

    /// <summary>
    /// The level is looked at first. Level 5 without a species takes the last text, level 5 with
    /// one the middle text, and level 0 the first, whether a species is given or not.
    /// </summary>
    public override string GetTaskText() => Say(
        Level == 0 ? "task_animal_in_park_text"
        : Given(ObjectId) ? "task_animal_of_level_and_type_in_park_text"
        : "task_animal_of_level_in_park_text",
        "animal", NameOf(ProductOf(ObjectId)), "level", $"{Level}");

    public override void OnClick()
    {
        if (ProductOf(ObjectId) is { } product) OpenWarehouseOrShop(product);
        else OpenShop(static _ => true, ShopCategory.Animal);
    }
}
