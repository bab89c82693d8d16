/*
 * Offers a card for each species of a shared enclosure. The chosen card calls AnimalSelected,
 * which goes on to the breeding with that species' animals only.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Breeding.Places;

/// <summary>Several species live together: the player chooses which one is to breed.</summary>
public sealed class SelectBreedingAnimalNotification : AbstractNotification<SelectBreedingAnimalNotificationData>
{
    public SwipeListConfig AnimalListConfig = null!;

    /// <summary>
    /// Hands on the reason already found for the species, with the enclosure and slot that the
    /// popup was opened for.
    /// </summary>
    [Operation]
    public void AnimalSelected(AnimalBreedingState species) => IBreedingManager.Current!.OpenBreeding(
        Data.Enclosure, Data.TargetSlot, fromSelection: true, species.Reason, species.Animals, ignoreRevalidation: true, Data.FromLair);

    protected override void ProcessData(SelectBreedingAnimalNotificationData data) => AnimalListConfig.Show(
        data.Animals, static (AnimalInEnclosureBreedingSelectionViewModel card, AnimalBreedingState species) => card.Animal = species,
        static card => card.Animal = null);
}
