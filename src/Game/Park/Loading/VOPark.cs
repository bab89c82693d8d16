using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Debris;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>A park as the server stores it, with everything that stands in it.</summary>
public sealed class VOPark : IPark
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    [JsonProperty("type")]
    public ParkType ParkType { get; set; }

    [JsonProperty("template_id")]
    public MongoId TemplateId { get; set; } = new();

    public EpochTime? last_sim_update { get; set; }
    public int last_sim_tick { get; set; }

    [JsonProperty("pending_waste")]
    public float PendingWaste { get; set; }

    [JsonConverter(typeof(ForgivingListConverter<VOAnimal>))]
    public List<VOAnimal> Animals { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOBuilding>))]
    public List<VOBuilding> Buildings { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VODecoration>))]
    public List<VODecoration> Decoration { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOEnclosure>))]
    public List<VOEnclosure> Enclosures { get; set; } = [];

    [JsonProperty("enclosure_objects"), JsonConverter(typeof(ForgivingListConverter<VOEnclosureObject>))]
    public List<VOEnclosureObject> EnclosureObjects { get; set; } = [];

    [JsonProperty("enclosure_decos"), JsonConverter(typeof(ForgivingListConverter<VOEnclosureDeco>))]
    public List<VOEnclosureDeco> EnclosureDecos { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOGround>))]
    public List<VOGround> Grounds { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VODebris>))]
    public List<VODebris> Debris { get; set; } = [];

    [JsonProperty("employee_teams")]
    public List<VOEmployeeTeam> EmployeeTeams { get; set; } = [];

    [JsonProperty("unlocked_extensions")]
    public List<string>? UnlockedExtensions { get; set; }

    [JsonProperty("available_extensions")]
    public List<string>? AvailableExtensions { get; set; }

    [JsonConverter(typeof(TerrainConverter))]
    public Dictionary<string, byte[]>? Terrain { get; set; }

    /// <summary>
    /// Everything to place, kind after kind. What the server has stored twice is marked, once for each pair: the first of the two.
    /// </summary>
    public List<List<VOParkObject>> GetAllObjectsPackageWise() =>
        [.. Packages.Select(static package => MarkDuplicates([.. package]))];

    /// <summary>Everything of one kind.</summary>
    public IEnumerable<T> GetObjects<T>() where T : VOParkObject => Packages.OfType<List<T>>().Single();

    private IEnumerable<VOParkObject>[] Packages =>
        [Buildings, Decoration, Animals, EnclosureObjects, EnclosureDecos, Enclosures, Grounds, Debris];

    private static List<VOParkObject> MarkDuplicates(List<VOParkObject> package)
    {
        var seen = new Dictionary<MongoId, VOParkObject>(package.Count);
        foreach (var thing in package)
        {
            if (seen.TryAdd(thing.Id, thing)) continue;
            var first = seen[thing.Id];
            if (first.Duplicate || first.TemplateId != thing.TemplateId) continue;
            Log.Warning($"The park has the {thing.TemplateId} {thing.Id} twice.");
            first.Duplicate = true;
        }
        return package;
    }
}
