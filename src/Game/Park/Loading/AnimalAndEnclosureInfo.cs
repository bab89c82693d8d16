using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>The animals of one species in one enclosure, and how they live there.</summary>
/// <param name="Deco">Anything pretty stands in it.</param>
public sealed record AnimalAndEnclosureInfo(
    List<VOAnimal> Animal, VOEnclosure Enclosure, ParkType ParkType, bool Trough, bool Shelter, bool Toy, bool Water, bool Deco)
{
    public int HighestLevel => Animal.Max(static animal => animal.Level);
}
