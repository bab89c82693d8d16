namespace Halvorn.Core.Entities;

/// <summary>A module that knows the entity it belongs to.</summary>
public interface IGameEntityModule
{
    /// <summary>Set when the module joins an entity, and null from when it left.</summary>
    GameEntity Owner { get; set; }
}
