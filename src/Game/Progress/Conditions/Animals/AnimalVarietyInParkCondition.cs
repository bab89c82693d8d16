/*
 * Describes the species that count by park, enclosure type and level, and leaves the counting to
 * its base class. The same settings pick icon and text, so the task shown follows what is counted.
 */
using System.ComponentModel;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Conditions;

namespace Halvorn.Fennic.Progress.Conditions.Animals;

/// <summary>Counts the player's species.</summary>
public class AnimalVarietyInParkCondition : VarietyInParksCondition<VOAnimalTemplate, VOAnimal>
{
    /// <summary>
    /// Null lets species of every enclosure type count, and the icon falls back to a general one.
    /// </summary>
    public EnclosureType? Category { get; set; }

    /// <summary>A species counts with an animal of at least this level.</summary>
    public int Level { get; set; }

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override GameEntityType FittingEntityType => GameEntityTypeZaz.ANIMALS;
    /// <summary>
    /// Built anew from the properties on each access, so it holds no values from before they were
    /// set.
    /// </summary>
    protected override Sought Sought => new(ParkTemplateId, Kind: $"{Category}", Level: Level);
    protected override string IconName => CategoryIcon(Category) ?? "icon_achievement_rarity_expert";
    protected override string? AdditionalIconName => Level > 0 ? "icon_ribbon" : null;

    public override string? GetAdditionalIconText() => Level > 0 ? $"{Level}" : null;

    /// <summary>
    /// The level is handed over in both cases, but 0 picks the text for a task without one. With
    /// level 3, the other text is taken and the ribbon shows "3".
    /// </summary>
    public override string GetTaskText() =>
        Say(Key("task_animal_variety", Category, Level == 0 ? "in_park_text" : "in_park_of_level_text"), "level", $"{Level}");

    public override void OnClick() => OpenShopForNew(ShopCategory.Animal, CategoryOf(Category));
}
