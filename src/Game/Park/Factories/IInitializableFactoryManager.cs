using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Park.Factories;

/// <summary>Learns from the manifests what the things in parks are made of.</summary>
public interface IInitializableFactoryManager
{
    /// <param name="type">The kind of things, such as "building".</param>
    /// <param name="id">The template.</param>
    /// <param name="definition">Takes the place of an earlier one.</param>
    void ConditionallyAddGameObjectDefinition(string type, string id, GameObjectDefinition definition);
}
