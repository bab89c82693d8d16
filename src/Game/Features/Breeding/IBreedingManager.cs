using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Knows which pairs are breeding in the player's park.</summary>
public interface IBreedingManager
{
    /// <summary>It is the father or the mother of a breeding that has not been finished.</summary>
    bool IsAnimalBreeding(MongoId animalID);

    /// <summary>The slot whose pair lives in that enclosure; none if no breeding runs there.</summary>
    VOBreedingSlot? GetSlotBreedingIn(MongoId enclosureId);
}
