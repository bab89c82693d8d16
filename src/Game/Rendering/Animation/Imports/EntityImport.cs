/*
 * Newtonsoft.Json fills the list, and GetAllEntities turns each record into a new Entity.
 */
namespace Halvorn.Fennic.Rendering.Animation.Imports;

/// <summary>A JSON file of entities.</summary>
public sealed class EntityImport
{
    public List<JsonEntity> Entities { get; set; } = [];

    public Entity[] GetAllEntities() => [.. Entities.Select(static entity => entity.Entity)];
}
