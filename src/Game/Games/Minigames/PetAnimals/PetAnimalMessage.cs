/*
 * Reports a finished petting job and passes the animal's owner to the base as the entity
 * concerned.
 */
using System.Numerics;
using Halvorn.Fennic.Features.Animals;

namespace Halvorn.Fennic.Games.Minigames.PetAnimals;

/// <summary>An animal has been petted enough.</summary>
public sealed class PetAnimalMessage(object sender, Vector3 worldPos, AnimalDataProvider animal)
    : MinigameJobMessage(sender, worldPos, animal.Owner)
{
    public AnimalDataProvider Animal => animal;
}
