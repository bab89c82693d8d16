/*
 * Reads one statistic, named after the species and the age of the freed animals, and builds text,
 * picture and click from the species' product.
 */
using System.ComponentModel;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Rules.Statistics;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Animals;

/// <summary>Counts the animals of one species that are set free.</summary>
public class AnimalsFreedCondition : StatisticChangedCondition
{
    /// <summary>
    /// The member names become part of the statistic's name, so renaming one changes which counter
    /// is read.
    /// </summary>
    public enum AnimalAgeType
    {
        Adult = 0,
        Baby = 1,
        Both = 2,
    }

    [ExcelField("Tiere", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string AnimalId { get; set; } = "";

    /// <summary>
    /// Adult, being 0, holds when the data names no age.
    /// </summary>
    [JsonProperty("animal_age_type")]
    public AnimalAgeType AgeType { get; set; }

    protected override string StatisticField => Counters.Freed(AnimalId, $"{AgeType}");
    protected override string? IconName => PictureOf(ProductOf(AnimalId));
    protected override string AdditionalIconName => "icon_free_animal";

    public override string GetTaskText()
    {
        var name = NameOf(ProductOf(AnimalId));
        // Only Baby wraps the species' name in the text for a baby; Adult and Both show the plain
        // name.
        return Say("task_free_animals_text", "identifier", AgeType == AnimalAgeType.Baby ? Loca.Get("baby_name", "name", name) : name);
    }

    public override void OnClick() => OpenWarehouseOrShop(ProductOf(AnimalId));
}
