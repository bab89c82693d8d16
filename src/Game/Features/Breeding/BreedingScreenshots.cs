/*
 * Lists the steps that put each breeding window and popup on screen for a picture, from the slot
 * list to the newborn animal. The steps share three lookups: the breeding manager, a slot and an
 * adult of a given gender. FirstEnclosure and Animals are inherited from the catalogue, so the
 * pictures depend on what the park contains when a step runs.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding.Births;
using Halvorn.Fennic.Features.Breeding.Bonuses;
using Halvorn.Fennic.Features.Breeding.Obstacles;
using Halvorn.Fennic.Features.Breeding.Pairs;
using Halvorn.Fennic.Features.Breeding.Places;
using Halvorn.Fennic.Features.Breeding.Slots;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Breeding;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Shows the way from the nursery to a birth for its pictures, with the animals of the first enclosure.</summary>
internal sealed class BreedingScreenshots : ScreenshotCatalogue
{
    /// <summary>
    /// The static lambdas put off the lookups: slots and animals are searched when a step's lambda
    /// runs, not when this list is built.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(BreedingSlotsWindow)),
        Window<BreedingEnclosureSelectionWindow>(static () => new BreedingEnclosureSelectionWindowAction(Slot)),
        Window<BreedingWindow>(static () => new BreedingWindowAction(FirstEnclosure, Slot, animals: null)),
        Popup<SelectBreedingAnimalNotification>(static () => new SelectBreedingAnimalNotificationData(
            FirstEnclosure, Slot,
            [
                new([Adult(Gender.Male)], BreedingImpossibleReason.None),
                new([Adult(Gender.Female)], BreedingImpossibleReason.NoLairUpgrade),
            ], fromLair: false)),
        new(typeof(BreedingImpossibleReasonNotification), static () =>
            Breeding.ValidationHelper.ShowReasonPopup(BreedingImpossibleReason.NoLair, FirstEnclosure)),
        Popup<BreedingChanceDescriptionNotification>(static () =>
            new BreedingChanceDescriptionNotificationData(Adult(Gender.Male), Adult(Gender.Female))
            {
                Title = Loca.Get("breeding_chance_description_title_breeding"),
            }),
        Popup<BreedingBonusInfoNotification>(static () => new BreedingBonusInfoNotificationData()),
        Popup<AnimalBornNotification>(static () => new AnimalBornNotificationData(
            [new("animal_alpaca", 2, null, IsShiny: false)])),
    ];

    private static IBreedingManager Breeding => ServiceLocator.GetService<IBreedingManager>();

    /// <summary>
    /// The new slot stands in when none is free, so the windows get a slot even in a full nursery.
    /// The search is repeated on each read.
    /// </summary>
    private static VOBreedingSlot Slot => Breeding.BreedingSlots.FirstOrDefault(static slot => slot.IsFree) ?? new();

    /// <summary>
    /// First throws when no animal matches, so the steps need at least one adult male and one adult
    /// female.
    /// </summary>
    private static AnimalDataProvider Adult(Gender gender) => Animals.First(animal => animal.Data.IsAdult && animal.Data.Gender == gender);
}
