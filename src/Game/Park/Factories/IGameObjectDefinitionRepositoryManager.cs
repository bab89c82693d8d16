using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Park.Factories;

/// <summary>Knows what all things in parks are made of.</summary>
public interface IGameObjectDefinitionRepositoryManager : IInitializableFactoryManager
{
    GameObjectDefinition GetGameObjectDefinition(string type, string id);
}
