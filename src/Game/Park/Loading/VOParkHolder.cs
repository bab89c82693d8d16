using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>All parks of the player, as the server has told of them last.</summary>
public sealed class VOParkHolder
{
    private readonly List<VOPark> parks = [];

    /// <summary>Without their guests, who may be sent on while the player is elsewhere.</summary>
    private readonly Dictionary<string, long> popularities = [];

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
    public bool ReplaceVOPark(ParkType type, VOPark park)
    {
        if (parks.RemoveAll(held => held.ParkType == type) == 0) return false;
        parks.Add(park);
        if (currentPark?.ParkType == type) currentPark = park;
        return true;
    }

    public bool ReplaceCurrentVOPark(VOPark park) => ReplaceVOPark(currentPark!.ParkType, park);

    /// <summary>
    /// How popular a park was when the player left it, or by its record if he has not been there in this run, with the guests that it has now.
    /// </summary>
    public long GetPopularityForPark(VOPark park)
    {
        var id = park.TemplateId.ToString();
        if (!popularities.TryGetValue(id, out var known)) popularities[id] = known = Reckon(park);
        return known + OfGuests(id);
    }

    /// <summary>Remembers how popular the player's park on the screen is.</summary>
    public void ReplacePopularity()
    {
        if (currentPark is null) return;
        var id = currentPark.TemplateId.ToString();
        popularities[id] = ServiceLocator.GetService<IPopularityManager>()
            .GetPopularityForInstance(ServiceLocator.GetService<IInstanceManager>().Own, ignoreNeed: true) - OfGuests(id);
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
        select new AnimalAndEnclosureInfo
        {
            Animal = [.. animals], HighestLevel = animals.Max(static animal => animal.Level),
            Enclosure = enclosure, ParkTypes = [park.ParkType],
            Trough = Has(objects, "trough"), Shelter = Has(objects, "lair"), Toy = Has(objects, "toy"), Water = Has(objects, "clean"),
            Deco = park.EnclosureDecos.Exists(deco => deco.EnclosureInstanceId == id),
        };

    public bool HasParkInformationBuilding(ParkType type) => parks.Find(park => park.ParkType == type)
        ?.Buildings.Exists(static building => building.building_id.Contains("information", StringComparison.Ordinal)) == true;

    public void Clear()
    {
        parks.Clear();
        popularities.Clear();
        currentPark = null;
    }

    private IEnumerable<VOPark> Others(ParkType type) => parks.Where(park => park.ParkType != type);

    private static long OfGuests(string park) => ServiceLocator.GetService<INPCManager>().NPCDataProviders
        .Where(guest => !guest.Data.InLounge && guest.Data.ParkTemplateId == park).Sum(static guest => (long)guest.Popularity);

    private static long Reckon(VOPark park)
    {
        var factories = ServiceLocator.GetService<IFactoryManager>();
        var animals = factories.GetFactory<AnimalFactory>()!.Templates;
        var decorations = factories.GetFactory<DecorationFactory>()!.Templates;
        var enclosureDecos = factories.GetFactory<EnclosureDecoFactory>()!.Templates;
        return park.Animals.Sum(animal => animals.GetTemplate(animal.TemplateId)?.PopularityOf(animal) ?? 0L)
            + park.Decoration.Sum(decoration => decorations.GetTemplate(decoration.TemplateId)?.Popularity ?? 0L)
            + park.EnclosureDecos.Sum(deco => enclosureDecos.GetTemplate(deco.TemplateId)?.Popularity ?? 0L);
    }

    /// <summary>The names of templates say what they are.</summary>
    private static bool Has(List<VOEnclosureObject> objects, string kind) =>
        objects.Exists(thing => thing.TemplateId.Contains(kind, StringComparison.Ordinal));
}
