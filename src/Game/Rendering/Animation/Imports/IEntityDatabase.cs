namespace Halvorn.Fennic.Rendering.Animation.Imports;

/// <summary>Knows the entities of all imports.</summary>
public interface IEntityDatabase
{
    Entity? GetEntityById(long id);

    /// <summary>Those that belong to an entity, such as the events of an animation.</summary>
    IEnumerable<Entity> GetChildEntitiesOfType(long id, string type);
}
