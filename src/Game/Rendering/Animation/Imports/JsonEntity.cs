using System.Globalization;

namespace Halvorn.Fennic.Rendering.Animation.Imports;

/// <summary>An entity as JSON has it, where the ids that it refers to are texts.</summary>
public sealed record JsonEntity(string? SystemName, string? Name, long Id, string? Type, Property[]? Properties, string[]? Referencing)
{
    public Entity Entity => new()
    {
        SystemName = SystemName ?? "", Name = Name ?? "", Id = Id, Type = Type ?? "", Properties = Properties ?? [],
        Referencing = Array.ConvertAll(Referencing ?? [], static id => long.Parse(id, CultureInfo.InvariantCulture)),
    };
}
