using System.ComponentModel;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Care;

/// <summary>Counts the needs that are met, one for each animal.</summary>
public class AnimalNeedFulfilledCondition : StatisticChangedCondition
{
    [ExcelField("Tiere", "identifier", canBeNull: true), TypeConverter(typeof(ExcelFieldConverter))]
    public string? AnimalId { get; set; }

    public NeedType? SpecificNeedType { get; set; }

    public override string SeasonpassTaskName => Key(StatisticField, SpecificNeedType);

    protected override string StatisticField => StatisticTypes.TYPE_ANIMAL_NEED_FULFILLED;
    protected override string[] CountedFields => Counters.NeedFulfilled(AnimalId, $"{SpecificNeedType}");
    protected override string IconName => SpecificNeedType is null ? "icon_pma_bonus_animal_needs" : Key("icon_need", SpecificNeedType);
    protected override bool StepsComeFast => true;

    public override string GetTaskText() => Say(
        Key(Given(AnimalId) ? "task_animal_type_need" : "task_animal_need", SpecificNeedType, "fulfilled_text"),
        "identifier", NameOf(ProductOf(AnimalId)));

    public override void OnClick()
    {
        // A park that he has only just opened has nobody to care for.
        if (OfferJourney(Given(AnimalId) ? HomesOf(AnimalId).Contains : IsInhabited)) return;
        var homes = OwnThings(GameEntityTypeZaz.ENCLOSURES).Where(IsHome).ToList();
        if (Given(AnimalId) && homes is []) OpenWarehouseOrShop(ProductOf(AnimalId));
        // Nobody may need anything yet, and the player still wonders where they are.
        else Focus(homes.Find(IsInNeed) ?? (Given(AnimalId) ? homes[0] : SpecificNeedType is null ? PatientInNeed : null));
    }

    /// <summary>In the Animal Hospital, each animal has needs of its own.</summary>
    private static GameEntity? PatientInNeed => OwnThings(GameEntityTypeZaz.ANIMALS)
        .FirstOrDefault(static patient => patient.GetModule<AnimalDataProvider>() is { HasOpenNeed: true });

    /// <summary>Feeding or washing a patient is another need than that of the others, and doesn't count as theirs.</summary>
    private bool IsInhabited(IParkTemplate park) => (SpecificNeedType is null || park.Type != ParkType.Rehab)
        && Specimens.Everywhere<VOAnimal>().Any(animal => park.Id.Equals(animal.Park));

    private bool IsHome(GameEntity entity) => !Given(AnimalId) || (entity.GetModule<EnclosureDataProvider>() is { } enclosure
        && enclosure.Container.GetContainedModules<AnimalDataProvider>().Any(animal => animal.TemplateName == AnimalId));

    private bool IsInNeed(GameEntity entity) => entity.GetModule<EnclosureDataProvider>() is { } enclosure
        && (SpecificNeedType is { } need ? enclosure.HasActiveNeedOfType(need) : enclosure.HasActiveNeed);
}
