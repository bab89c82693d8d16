/*
 * Follows one statistic whose name is put together from species, enclosure category and food sort,
 * and leaves the counting to StatisticChangedCondition. In picture and text a species goes before
 * a category.
 */
using System.ComponentModel;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Care;

/// <summary>Counts the animals that are fed with one sort of food.</summary>
public class FeedAnimalCondition : StatisticChangedCondition
{
    [ExcelField("Tiere", "identifier", canBeNull: true), TypeConverter(typeof(ExcelFieldConverter))]
    public string? AnimalId { get; set; }

    public EnclosureType? Category { get; set; }

    public PriceOptionType FoodType { get; set; }

    protected override string StatisticField => Counters.Fed(AnimalId, $"{Category}", $"{FoodType}");
    protected override string IconName => PictureOf(ProductOf(AnimalId)) ?? ExpertIcon(Category) ?? Bucket;
    /// <summary>
    /// A species or category takes the main picture, so the bucket moves here; with neither it is
    /// left to the main one.
    /// </summary>
    protected override string? AdditionalIconName => Given(AnimalId) || Category is not null ? Bucket : null;

    /// <summary>
    /// Any sort other than Premium and Normal gets the bronze bucket.
    /// </summary>
    private string Bucket => FoodType switch
    {
        PriceOptionType.Premium => "icon_bucket_gold_grass",
        PriceOptionType.Normal => "icon_bucket_silver_grass",
        _ => "icon_bucket_bronze_grass",
    };

    /// <summary>
    /// With a species set, Category plays no part in the text.
    /// </summary>
    public override string GetTaskText() => Say(
        Given(AnimalId) ? "task_animal_fed_text" : Key("task_animals_fed", Category, "text"),
        "animal", NameOf(ProductOf(AnimalId)), "foodtype", Loca.Get(Key("food_type", FoodType)));
}
