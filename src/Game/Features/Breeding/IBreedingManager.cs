using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Knows which pairs are breeding in the player's park, and leads him through a breeding.</summary>
public interface IBreedingManager
{
    /// <summary>None in a game without breeding.</summary>
    static IBreedingManager? Current =>
        ServiceLocator.HasService<IBreedingManager>() ? ServiceLocator.GetService<IBreedingManager>() : null;

    IBreedingValidationHelper ValidationHelper { get; }

    /// <summary>Those of the nursery, the locked ones too; none without a nursery.</summary>
    IReadOnlyList<VOBreedingSlot> BreedingSlots { get; }

    /// <summary>It is the father or the mother of a breeding that has not been finished.</summary>
    bool IsAnimalBreeding(MongoId animalID);

    /// <summary>Lets the player choose a pair, or tells him why he can't.</summary>
    void ShowBreedingWindow(EnclosureDataProvider enclosure, VOBreedingSlot slot, bool fromSelection, bool fromLair);

    /// <param name="selected">The slot to show first, if any.</param>
    void ShowBreedingSlotsWindow(VOBreedingSlot? selected = null);

    void SetSelectedBreedingSlot(VOBreedingSlot slot);

    /// <summary>Offers to end the wait for a price.</summary>
    void AccelerateBreeding(VOBreedingSlot slot);

    /// <summary>Asks the server what has come of it; only once, however often it is called meanwhile.</summary>
    void FinishBreeding(VOBreedingSlot slot, bool goToMenu);
}
