using System.Globalization;
using System.Xml.Linq;
using Halvorn.Engine.Logging;

namespace Halvorn.Fennic.Rendering.Animation.Imports;

/// <summary>Reads XML files of entities.</summary>
public static class EntityParser
{
    /// <inheritdoc cref="Parse(XDocument, IDictionary{long, Entity}, out Entity?, out Entity?)"/>
    public static bool Parse(string xml, IDictionary<long, Entity> entities, out Entity? mainEntity, out Entity? packageEntity) =>
        Parse(XDocument.Parse(xml), entities, out mainEntity, out packageEntity);

    /// <summary>Adds them to those that are known. An id stays with the name that had it first.</summary>
    /// <returns>False if there is a second actor; what follows it isn't read.</returns>
    public static bool Parse(XDocument document, IDictionary<long, Entity> entities, out Entity? mainEntity, out Entity? packageEntity)
    {
        (mainEntity, packageEntity) = (null, null);
        foreach (var entity in document.Elements("import").Elements("entity").Select(Read))
        {
            if (entities.TryGetValue(entity.Id, out var known) && known.SystemName != entity.SystemName)
            {
                Log.Warning($"duplicate entity id found:{entity.Id} ({entity.SystemName} vs {known.SystemName})");
                continue;
            }
            entities[entity.Id] = entity;
            if (entity.Type == "exportpackage") packageEntity = entity;
            if (entity.Type != "actor") continue;
            if (mainEntity is not null) return false;
            mainEntity = entity;
        }
        return true;
    }

    private static Entity Read(XElement node) => new()
    {
        Id = long.Parse(Text(node, "id"), CultureInfo.InvariantCulture), SystemName = Text(node, "systemname"), Type = Text(node, "type"),
        Properties = [.. node.Elements("property").Select(static at => new Property(Text(at, "key"), Text(at, "value"), Text(at, "type")))],
    };

    private static string Text(XElement node, string attribute) =>
        node.Attribute(attribute)?.Value ?? throw new FormatException($"This {node.Name} has no {attribute}.");
}
