using System.Globalization;
using Halvorn.Fennic.Rendering.Animation.Imports;

namespace Halvorn.Fennic.Motion.Database;

/// <summary>Reads the description of an actor and its animations.</summary>
public static class AnimationEntityParser
{
    /// <inheritdoc cref="Parse(XmlHelper, IDictionary{long, Entity}, out Entity?)"/>
    public static bool Parse(string xml, IDictionary<long, Entity> entities, out Entity? mainEntity)
    {
        var root = new XmlHelper();
        root.FromString(xml);
        return Parse(root, entities, out mainEntity);
    }

    /// <summary>Adds its entities to those that are known. An id stays with the name that had it first.</summary>
    /// <returns>False if there is a second actor; what follows it isn't read.</returns>
    public static bool Parse(XmlHelper root, IDictionary<long, Entity> entities, out Entity? mainEntity)
    {
        mainEntity = null;
        foreach (var entity in root.GetChildNodes("entity").Select(Read))
        {
            if (entities.TryGetValue(entity.Id, out var known) && known.SystemName != entity.SystemName) continue;
            entities[entity.Id] = entity;
            if (entity.Type != "actor") continue;
            if (mainEntity is not null) return false;
            mainEntity = entity;
        }
        return true;
    }

    private static Entity Read(XmlHelper node) => new()
    {
        Id = long.Parse(node.GetAttribute("id", ""), CultureInfo.InvariantCulture),
        SystemName = node.GetAttribute("systemname", ""),
        Type = node.GetAttribute("type", ""),
        Properties =
        [
            .. node.GetChildNodes("property").Select(static property =>
                new Property(property.GetAttribute("key", ""), property.GetAttribute("value", ""), property.GetAttribute("type", ""))),
        ],
    };
}
