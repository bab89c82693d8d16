/*
 * Reads the breeding statistic of one species, or the general one if no species is given, and lets
 * text, icons and nursery follow the same choice.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Breeding;

/// <summary>Counts the babies that are bred.</summary>
public class AnimalsBredCondition : StatisticChangedCondition
{
    [ExcelField("Tiere", "identifier", canBeNull: true), TypeConverter(typeof(ExcelFieldConverter))]
    public string? AnimalId { get; set; }

    protected override string StatisticField => Counters.Bred(AnimalId);
    /// <summary>
    /// Without a species there is no product to picture, so the general breeding icon steps in, and
    /// the small extra icon is dropped.
    /// </summary>
    protected override string IconName => PictureOf(ProductOf(AnimalId)) ?? "icon_achievement_breeding_expert";
    protected override string? AdditionalIconName => Given(AnimalId) ? "icon_breeding_orange" : null;

    public override string GetTaskText() =>
        Given(AnimalId) ? Say("task_animal_breeded_text", "animal", NameOf(ProductOf(AnimalId))) : Say("task_animals_breeded_text");

    public override void OnClick() => OpenNursery(AnimalId);
}
