using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>The animals of one species in one enclosure, and how they live there.</summary>
public sealed record AnimalAndEnclosureInfo
{
    public List<VOAnimal> Animal { get; init; } = [];

    /// <summary>Filled in by whoever needs it.</summary>
    public VOAnimalTemplate? AnimalTemplate { get; set; }

    public int HighestLevel { get; set; }
    public required VOEnclosure Enclosure { get; init; }
    public required List<ParkType> ParkTypes { get; init; }
    public bool Trough { get; init; }
    public bool Shelter { get; init; }
    public bool Toy { get; init; }
    public bool Water { get; init; }

    /// <summary>Anything pretty stands in it.</summary>
    public bool Deco { get; init; }

    /// <summary>The same enclosure, for another species.</summary>
    public AnimalAndEnclosureInfo Copy() => this with { Animal = [], AnimalTemplate = null, HighestLevel = 0 };
}
