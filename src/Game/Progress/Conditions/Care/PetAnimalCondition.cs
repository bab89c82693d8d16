/*
 * Follows the petting statistic for a species, an enclosure category and a park, any of which may
 * be left open. StatisticChangedCondition gets the name of the field, while the pictures and the
 * text prefer the species to the category.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Care;

/// <summary>Counts the animals that are petted.</summary>
public class PetAnimalCondition : StatisticChangedCondition
{
    private const string Hand = "icon_hand";

    [ExcelField("Tiere", "identifier", canBeNull: true), TypeConverter(typeof(ExcelFieldConverter))]
    public string? AnimalId { get; set; }

    public EnclosureType? Category { get; set; }

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override string StatisticField => Counters.Petted(AnimalId, $"{Category}", ParkTemplateId);
    protected override string IconName => PictureOf(ProductOf(AnimalId)) ?? ExpertIcon(Category) ?? Hand;
    /// <summary>
    /// Compares with the picture really chosen: if neither species nor category yields one,
    /// IconName is already the hand, and it isn't shown twice.
    /// </summary>
    protected override string? AdditionalIconName => IconName == Hand ? null : Hand;
    protected override string? Region => ParkTemplateId;

    public override string GetTaskText() => Given(AnimalId)
        ? Say("task_animal_pet_text", "animal", NameOf(ProductOf(AnimalId))) : Say(Key("task_animals_pet", Category, "text"));
}
