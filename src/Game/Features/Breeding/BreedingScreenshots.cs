using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding.Births;
using Halvorn.Fennic.Features.Breeding.Bonuses;
using Halvorn.Fennic.Features.Breeding.Obstacles;
using Halvorn.Fennic.Features.Breeding.Pairs;
using Halvorn.Fennic.Features.Breeding.Places;
using Halvorn.Fennic.Features.Breeding.Slots;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Ui.Kit.Buttons;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Shows the way from the nursery to a birth for its pictures, with animals that are in no park.</summary>
internal sealed class BreedingScreenshots : ScreenshotCatalogue
{
    private const string Species = "animal_rabbit";

    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(BreedingSlotsWindow)),
        Window<BreedingEnclosureSelectionWindow>(static () => new BreedingEnclosureSelectionWindowAction(new())),
        Window<BreedingWindow>(static () => new BreedingWindowAction(Home, new(), [Sample(Gender.Male), Sample(Gender.Female)])),
        Popup<SelectBreedingAnimalNotification>(static () => new SelectBreedingAnimalNotificationData(
            Home, new(),
            [
                new([Sample(Gender.Male)], BreedingImpossibleReason.None),
                new([Sample(Gender.Female)], BreedingImpossibleReason.NoLairUpgrade),
            ], fromLair: false)),
        Popup<BreedingImpossibleReasonNotification>(static () => new BreedingImpossibleReasonNotificationData
        {
            Title = SampleTitle, Content = SampleText, Icon = "breeding",
            Conditions = [new(SampleText, LevelLockState.Unlocked, 0), new(SampleText, LevelLockState.Locked, 12)],
        }),
        Popup<BreedingChanceDescriptionNotification>(static () =>
            new BreedingChanceDescriptionNotificationData(Sample(Gender.Male), Sample(Gender.Female)) { Title = SampleTitle }),
        Popup<BreedingBonusInfoNotification>(static () => new BreedingBonusInfoNotificationData()),
        Popup<AnimalBornNotification>(static () => new AnimalBornNotificationData(
            [new(Species, 1, null, IsShiny: false), new(Species, 1, "copper", IsShiny: true), new(Species, 1, "spotted", IsShiny: false)])),
    ];

    private static EnclosureDataProvider Home => ServiceLocator.GetService<IInstanceManager>().Current.EntityManager
        .GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).First().GetModule<EnclosureDataProvider>()!;

    private static AnimalDataProvider Sample(Gender gender)
    {
        var entity = ServiceLocator.GetService<IFactoryManager>().CreateNewEntity(Species, typeof(VOAnimal));
        var animal = entity.GetModule<AnimalDataProvider>()!;
        animal.Data.Gender = gender;
        return animal;
    }
}
