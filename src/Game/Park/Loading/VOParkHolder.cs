using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>All parks of the player, as the server has told of them last.</summary>
public sealed class VOParkHolder
{
    private readonly List<VOPark> parks = [];

    public IReadOnlyList<VOPark> Parks => parks;

    /// <summary>His own park that he is in, or was in before he went to visit somebody.</summary>
    public VOPark? currentPark { get; set; }

    public void AddVOPark(VOPark park)
    {
        if (!parks.Contains(park)) parks.Add(park);
    }

    /// <summary>The park of this kind, or else the first of all.</summary>
    public VOPark? GetVOPark(ParkType type) => parks.Find(park => park.ParkType == type) ?? parks.FirstOrDefault();

    public bool HasVOPark(string templateId) => parks.Exists(park => park.TemplateId.ToString() == templateId);

    /// <summary>Takes a newer record of a park.</summary>
    /// <returns>False if there is none of its kind.</returns>
    public bool ReplaceVOPark(VOPark park)
    {
        if (parks.RemoveAll(held => held.ParkType == park.ParkType) == 0) return false;
        parks.Add(park);
        return true;
    }

    /// <summary>Everything of one kind in the player's other parks.</summary>
    public IEnumerable<T> GetAllOtherObjectsOfType<T>(ParkType except) where T : VOParkObject =>
        Others(except).SelectMany(static park => park.GetObjects<T>());

    /// <summary>Which animals live where in the player's other parks.</summary>
    public IEnumerable<AnimalAndEnclosureInfo> GetAnimalInfosForAllParksExcept(ParkType except) =>
        from park in Others(except)
        from enclosure in park.Enclosures
        let id = enclosure.Id.ToString()
        let objects = park.EnclosureObjects.FindAll(thing => thing.EnclosureInstanceId == id)
        from animals in park.Animals.Where(animal => animal.EnclosureInstanceId == id).GroupBy(static animal => animal.animal_id)
        select new AnimalAndEnclosureInfo(
            [.. animals], enclosure, park.ParkType,
            Has(objects, "trough"), Has(objects, "lair"), Has(objects, "toy"), Has(objects, "clean"),
            park.EnclosureDecos.Exists(deco => deco.EnclosureInstanceId == id));

    public bool HasParkInformationBuilding(ParkType type) => parks.Find(park => park.ParkType == type)
        ?.Buildings.Exists(static building => building.building_id.Contains("information", StringComparison.Ordinal)) == true;

    public void Clear()
    {
        parks.Clear();
        currentPark = null;
    }

    private IEnumerable<VOPark> Others(ParkType type) => parks.Where(park => park.ParkType != type);

    /// <summary>The names of templates say what they are.</summary>
    private static bool Has(List<VOEnclosureObject> objects, string kind) =>
        objects.Exists(thing => thing.TemplateId.Contains(kind, StringComparison.Ordinal));
}
