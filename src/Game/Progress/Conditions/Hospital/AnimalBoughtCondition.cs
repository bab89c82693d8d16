/*
 * Follows the patient counter for AnimalId; the same id picks the picture and decides between the
 * text for one animal and the one for all.
 */
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Hospital;

/// <summary>Counts the patients that the hospital takes in.</summary>
public class AnimalBoughtCondition : StatisticChangedCondition
{
    public string? AnimalId { get; set; }

    protected override string StatisticField => Counters.PatientBought(AnimalId);
    /// <summary>
    /// The rehab icon steps in when no picture is found for the product.
    /// </summary>
    protected override string IconName => PictureOf(ProductOf(AnimalId)) ?? "icon_category_rehab";

    public override string GetTaskText() =>
        Given(AnimalId) ? Say("task_bought_animal_text", "animal", NameOf(ProductOf(AnimalId))) : Say("task_bought_animal_text_all");

    public override void OnClick() => OpenPatients();
}
