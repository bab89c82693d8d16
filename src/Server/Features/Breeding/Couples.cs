using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Breeding;

/// <summary>Tells who is breeding in a park, and keeps what they need in its place.</summary>
internal static class Couples
{
    extension(Park park)
    {
        private IEnumerable<BreedingProcess> Breedings => park.Seen<Building>()
            .SelectMany(building => building.BreedingSlots ?? []).Select(slot => slot.CurrentBreeding).OfType<BreedingProcess>();

        public bool HasPairIn(string? enclosureId) => park.Breedings.Any(pair => pair.EnclosureId == enclosureId);

        /// <summary>Refuses if the animal is about to have young.</summary>
        public void LeaveInPeace(string animalId)
        {
            if (park.Breedings.Any(pair => pair.FemaleId == animalId || pair.MaleId == animalId))
                throw new Refusal($"The animal \"{animalId}\" is breeding.");
        }
    }
}
