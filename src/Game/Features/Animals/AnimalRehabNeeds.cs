/*
 * Keeps a due time for each of the six rehab needs and stores them as JSON under the names in the
 * attributes. TimeOf and SetTime translate a need into its property, so a further need has to go
 * into both switches as well as the constructor that sets all.
 */
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Needs;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>When each need of a patient is due. One without a time is not expected.</summary>
public sealed class AnimalRehabNeeds
{
    /// <summary>
    /// Json.NET picks this one when it reads a patient, so a need missing from the JSON stays null
    /// and is not expected.
    /// </summary>
    public AnimalRehabNeeds() { }

    /// <summary>All of them at once.</summary>
    public AnimalRehabNeeds(long due) =>
        (CareTime, PlayTime, FoodTime, PetTime, WoundsTime, MedicineTime) = (new(due), new(due), new(due), new(due), new(due), new(due));

    [JsonProperty("care_rehab")]
    public EpochTime? CareTime { get; set; }

    [JsonProperty("play_rehab")]
    public EpochTime? PlayTime { get; set; }

    [JsonProperty("food_rehab")]
    public EpochTime? FoodTime { get; set; }

    [JsonProperty("pet_rehab")]
    public EpochTime? PetTime { get; set; }

    [JsonProperty("heal_rehab")]
    public EpochTime? WoundsTime { get; set; }

    [JsonProperty("drug_rehab")]
    public EpochTime? MedicineTime { get; set; }

    /// <returns>None for the needs that enclosures keep.</returns>
    public EpochTime? TimeOf(NeedType need) => need switch
    {
        NeedType.Care_Rehab => CareTime,
        NeedType.Play_Rehab => PlayTime,
        NeedType.Food_Rehab => FoodTime,
        NeedType.Pet_Rehab => PetTime,
        NeedType.Heal_Rehab => WoundsTime,
        NeedType.Drug_Rehab => MedicineTime,
        _ => null,
    };

    /// <summary>
    /// Null takes the need off the list again. Any other need throws, whereas TimeOf answers it
    /// with null: a time that has no property would otherwise be lost unnoticed.
    /// </summary>
    public void SetTime(NeedType need, EpochTime? time) => _ = need switch
    {
        NeedType.Care_Rehab => CareTime = time,
        NeedType.Play_Rehab => PlayTime = time,
        NeedType.Food_Rehab => FoodTime = time,
        NeedType.Pet_Rehab => PetTime = time,
        NeedType.Heal_Rehab => WoundsTime = time,
        NeedType.Drug_Rehab => MedicineTime = time,
        _ => throw new ArgumentOutOfRangeException(nameof(need), need, "That is no need of a patient."),
    };
}
