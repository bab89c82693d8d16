using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <summary>A row of the list of animals: a species in one enclosure of any park, or one that the player keeps nowhere.</summary>
public sealed record AnimalStatisticData(IProductTemplate Animal, EnclosureType EnclosureType, IReadOnlyList<ParkType> ParkTypes)
{
    /// <summary>Where it lives in the park on screen.</summary>
    public EnclosureDataProvider? Enclosure { get; init; }

    /// <summary>How it lives in another park.</summary>
    public AnimalAndEnclosureInfo? Info { get; init; }

    public bool GrayedOut => Enclosure is null && Info is null;
}
