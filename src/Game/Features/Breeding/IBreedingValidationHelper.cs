using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Tells the player why animals can't breed, and what he can do about it.</summary>
public interface IBreedingValidationHelper
{
    void ShowReasonPopup(
        BreedingImpossibleReason reason, EnclosureDataProvider? targetEnclosure, IReadOnlyList<AnimalDataProvider>? animals = null,
        bool multiSpecies = false, VOBreedingSlot? targetSlot = null, bool fromSelection = false, bool fromLair = false);
}
