/*
 * Names the one obstacle that Courtship reports first.
 */
namespace Halvorn.Fennic.Rules.Breeding;

/// <summary>What keeps animals from breeding.</summary>
public enum BreedingImpossibleReason
{
    NoBreedingBuilding = 0,
    NoFreeSlots = 1,
    NoAnimals = 2,
    NoLair = 3,
    NoLairUpgrade = 4,
    EnclosureAlreadyHasBreeding = 5,
    /// <summary>
    /// Not zero: an unset value reads as NoBreedingBuilding.
    /// </summary>
    None = 6,
}
