using System.ComponentModel;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Objects;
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
        if (Given(AnimalId) && OfferJourney(HomesOf(AnimalId).Contains)) return;
        var homes = OwnThings(GameEntityTypeZaz.ENCLOSURES).Where(IsHome).ToList();
        if (Given(AnimalId) && homes is []) OpenWarehouseOrShop(ProductOf(AnimalId));
        // Nobody may need anything yet, and the player still wonders where they are.
        else Focus(homes.Find(IsInNeed) ?? (Given(AnimalId) ? homes[0] : null));
    }

    private bool IsHome(GameEntity entity) => !Given(AnimalId) || (entity.GetModule<EnclosureDataProvider>() is { } enclosure
        && enclosure.Container.GetContainedModules<AnimalDataProvider>().Any(animal => animal.TemplateName == AnimalId));

    private bool IsInNeed(GameEntity entity) => entity.GetModule<EnclosureDataProvider>() is { } enclosure
        && (SpecificNeedType is { } need ? enclosure.HasActiveNeedOfType(need) : enclosure.HasActiveNeed);
}
