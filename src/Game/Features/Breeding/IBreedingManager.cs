using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rules.Breeding;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Knows which pairs are breeding in the player's park, and leads him through a breeding.</summary>
public interface IBreedingManager
{
    /// <summary>None in a game without breeding.</summary>
    static IBreedingManager? Current =>
        ServiceLocator.HasService<IBreedingManager>() ? ServiceLocator.GetService<IBreedingManager>() : null;

    BreedingValidationHelper ValidationHelper { get; }

    /// <summary>Those of the nursery, the locked ones too; none without a nursery.</summary>
    IReadOnlyList<VOBreedingSlot> BreedingSlots { get; }

    /// <summary>None for a place that no nursery has any more.</summary>
    VOBreedingSlotTemplate? GetTemplate(string id);

    /// <param name="selected">The slot to show first, if any.</param>
    void ShowBreedingSlotsWindow(VOBreedingSlot? selected = null);

    /// <summary>Lets the player choose a pair, or tells him why he can't.</summary>
    /// <param name="fromSelection">He has chosen the enclosure from a list.</param>
    /// <param name="fromLair">He comes from its shelter.</param>
    void ShowBreedingWindow(EnclosureDataProvider enclosure, VOBreedingSlot slot, bool fromSelection, bool fromLair);

    /// <summary>The same for some of the animals that live there.</summary>
    /// <param name="reason">What is known to be in their way.</param>
    /// <param name="animals">None for all.</param>
    /// <param name="ignoreRevalidation">Nothing else can be in their way.</param>
    void OpenBreeding(
        EnclosureDataProvider enclosure, VOBreedingSlot slot, bool fromSelection, BreedingImpossibleReason reason,
        IReadOnlyList<AnimalDataProvider>? animals, bool ignoreRevalidation, bool fromLair);

    void StartBreeding(EnclosureDataProvider enclosure, AnimalDataProvider male, AnimalDataProvider female, VOBreedingSlot slot);

    /// <summary>Offers to end the wait for a price.</summary>
    void AccelerateBreeding(VOBreedingSlot slot);

    /// <summary>Asks the server what has come of it; only once, however often it is called meanwhile.</summary>
    void FinishBreeding(VOBreedingSlot slot, bool goToMenu);

    /// <summary>It is over: the parents rest, and their place is cleaned.</summary>
    /// <param name="end">When that was.</param>
    void CleanUpBreeding(VOBreedingSlot slot, EpochTime end);

    /// <summary>Offers a place that is clean at once.</summary>
    void AccelerateCleaning(VOBreedingSlot slot);

    /// <summary>Offers to end an animal's rest.</summary>
    void RefreshAnimalCooldown(AnimalDataProvider animal);

    void UseDefaultFodder(VOBreedingSlot slot);
    void UsePremiumFodder(VOBreedingSlot slot);
    void UnlockBreedingSlot(VOBreedingSlot slot);

    /// <summary>What it costs the player as he is now.</summary>
    IBasePrice? GetSlotPrice(VOBreedingSlot slot);

    /// <summary>In percent, and as the server will draw it.</summary>
    /// <param name="includePityCount">With what earlier failures add.</param>
    int GetBreedingChance(VOBreedingProcess breeding, bool includePityCount);

    /// <summary>The same with all that it consists of.</summary>
    PairChance GetBreedingChanceWithAllBoni(VOBreedingProcess breeding);

    /// <summary>For a pair that hasn't begun.</summary>
    PairChance GetBreedingChanceWithAllBoni(VOAnimalTemplate parentTemplate, EnclosureDataProvider enclosure);

    /// <summary>It is the father or the mother of a breeding that has not been finished.</summary>
    bool IsAnimalBreeding(MongoId animalID);

    /// <summary>The father of a breeding, or else the mother; none if both have left the park.</summary>
    AnimalDataProvider? GetParent(VOBreedingProcess breeding);

    /// <summary>It stays selected until the player chooses another one in the same park.</summary>
    void SetSelectedBreedingSlot(VOBreedingSlot slot);

    VOBreedingSlot? GetSelectedBreedingSlot();
}
