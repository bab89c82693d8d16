/*
 * Holds the stored record of one park as JSON fills it, and hands out its objects grouped by kind.
 * The eight object lists are read by a converter that drops unreadable entries and counts null
 * ones. GetAllObjectsPackageWise copies each list through Check, which reports those gaps and
 * marks duplicates on the shared objects themselves. GetObjects picks a list by its element type
 * from the same eight, so a new kind has to be added to GetAllObjectsPackageWiseNotDistinct as
 * well as declared.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Debris;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Stores.Purchases;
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

    public MongoId TemplateId { get; set; } = new();

    public EpochTime? last_sim_update { get; set; }
    public int last_sim_tick { get; set; }

    public float PendingWaste { get; set; }

    public VOPurchaseInfo PurchaseInfo { get; set; } = new();

    /// <summary>
    /// If the JSON holds null here, the converter gives back the list that is already set, so the
    /// initialiser keeps the property from becoming null.
    /// </summary>
    [JsonConverter(typeof(ForgivingListConverter<VOAnimal>))]
    public List<VOAnimal> Animals { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOBuilding>))]
    public List<VOBuilding> Buildings { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VODecoration>))]
    public List<VODecoration> Decoration { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOEnclosure>))]
    public List<VOEnclosure> Enclosures { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOEnclosureObject>))]
    public List<VOEnclosureObject> EnclosureObjects { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOEnclosureDeco>))]
    public List<VOEnclosureDeco> EnclosureDecos { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOGround>))]
    public List<VOGround> Grounds { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VODebris>))]
    public List<VODebris> Debris { get; set; } = [];

    /// <summary>
    /// Read without the forgiving converter, so a damaged team isn't skipped here. Teams are not
    /// among the objects to place.
    /// </summary>
    public List<VOEmployeeTeam> EmployeeTeams { get; set; } = [];

    public List<string>? UnlockedExtensions { get; set; }

    public List<string>? AvailableExtensions { get; set; }

    [JsonConverter(typeof(TerrainConverter))]
    public Dictionary<string, byte[]>? Terrain { get; set; }

    /// <summary>
    /// Everything to place, kind after kind. What the server has stored twice is marked, once for each pair: the first of the two.
    /// </summary>
    public List<List<VOParkObject>> GetAllObjectsPackageWise() => [.. GetAllObjectsPackageWiseNotDistinct().Select(Check)];

    /// <summary>The same as it is stored.</summary>
    public IEnumerable<IEnumerable<VOParkObject>> GetAllObjectsPackageWiseNotDistinct() =>
        [Buildings, Decoration, Animals, EnclosureObjects, EnclosureDecos, Enclosures, Grounds, Debris];

    /// <summary>Everything of one kind.</summary>
    public IEnumerable<T> GetObjects<T>() where T : VOParkObject => GetAllObjectsPackageWiseNotDistinct().OfType<List<T>>().Single();

    /// <summary>
    /// Returns a new list with the same objects in the same order, duplicates included; only the
    /// flag on the first entry tells the caller of them.
    /// </summary>
    private static List<VOParkObject> Check(IEnumerable<VOParkObject> stored)
    {
        // Only a list made by ForgivingListConverter knows its gaps. For another one the cast
        // gives null, the comparison is false and the loop doesn't run.
        for (var gap = 0; gap < (stored as IHasGaps)?.Gaps; gap++) Report("ParkObject was null");
        List<VOParkObject> package = [.. stored];
        var seen = new Dictionary<MongoId, VOParkObject>(package.Count);
        foreach (var thing in package)
        {
            if (seen.TryAdd(thing.Id, thing)) continue;
            var first = seen[thing.Id];
            // Both id and template must agree. If the same thing is stored three times, the second
            // entry marks the first and the third finds the mark set, so there is one report. A
            // second call of GetAllObjectsPackageWise doesn't report it again either.
            if (first.Duplicate || first.TemplateId != thing.TemplateId) continue;
            Report($"ParkObject {thing.TemplateId} with id {thing.Id} has a duplicate entry");
            first.Duplicate = true;
        }
        return package;
    }

    /// <summary>The fault is in the server's records, so that is where somebody has to hear of it.</summary>
    private static void Report(string fault)
    {
        Log.Warning(fault);
        // Without a service locator the local log is the only record, so a park can be checked
        // before there are services.
        if (ServiceLocator.Instance is not { } services) return;
        services.GetService<ErrorLogger>().LogWarning($"DEBUG: {fault} in user {services.GetService<IUserManager>().User.Id}", "warning");
    }
}
