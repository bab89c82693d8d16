namespace Halvorn.Core.Entities;

/// <summary>Builds entities from named templates.</summary>
public interface IGameEntityFactory
{
    GameEntity CreateEntity(string templatename);
}
