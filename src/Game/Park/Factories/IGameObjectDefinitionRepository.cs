using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Park.Factories;

/// <summary>Knows what the things of one kind are made of.</summary>
public interface IGameObjectDefinitionRepository
{
    void ConditionallyAddGameObjectDefinition(string id, GameObjectDefinition definition);

    GameObjectDefinition GetGameObjectDefinition(string id);
}
