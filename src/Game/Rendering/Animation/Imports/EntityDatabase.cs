/*
 * Keeps one dictionary of entities by id, which fills up as packages load. Each text asset goes by
 * its first character to the XML parser or to ParseEvents, or is skipped. Lookups read the same
 * dictionary, until Dispose ends the listening; what was gathered stays.
 */
using System.Globalization;
using Halvorn.ResourceSystem;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Rendering.Animation.Imports;

/// <summary>Gathers the entities of each package that is loaded.</summary>
public sealed class EntityDatabase : IEntityDatabase, IDisposable
{
    private readonly Dictionary<long, Entity> entities = [];
    private readonly IResourcePackageManager packages;

    public EntityDatabase(IResourcePackageManager packages)
    {
        this.packages = packages;
        packages.PackageLoaded += OnPackageLoaded;
    }

    public Entity? GetEntityById(long id) => entities.GetValueOrDefault(id);

    /// <summary>
    /// Runs lazily over the whole dictionary, so adding an entity while somebody enumerates makes
    /// it throw.
    /// </summary>
    public IEnumerable<Entity> GetChildEntitiesOfType(long id, string type) =>
        entities.Values.Where(entity => entity.Type == type && entity.Owner == id);

    public void ParseXML(string xml) => EntityParser.Parse(xml, entities, out _, out _);

    public void Dispose() => packages.PackageLoaded -= OnPackageLoaded;

    private void OnPackageLoaded(IResourcePackageManager manager, string packageName)
    {
        foreach (var text in manager.GetAssets<string>(packageName))
        {
            if (text is ['<', ..]) ParseXML(text);
            else if (text is ['{' or '[', ..]) ParseEvents(text);
        }
    }

    /// <summary>Whatever comes as JSON is an event of the first entity that it refers to.</summary>
    private void ParseEvents(string json)
    {
        foreach (var entity in JsonConvert.DeserializeObject<EntityImport>(json)!.GetAllEntities())
        {
            // References 12 and 40 give Owner "12"; none give "0", no owner. Appended last, it
            // yields to an Owner already there.
            var owner = entity.Referencing.FirstOrDefault().ToString(CultureInfo.InvariantCulture);
            (entity.Type, entity.Properties) = ("Event", [.. entity.Properties, new("Owner", owner, "Integer")]);
            // Unlike in XML, a known id is replaced even under another system name.
            entities[entity.Id] = entity;
        }
    }
}
