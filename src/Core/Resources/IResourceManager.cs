namespace Halvorn.Core.Resources;

/// <summary>Knows all resources and sees to it that they are loaded.</summary>
public interface IResourceManager
{
    /// <summary>All that had to be loaded beforehand is there, or has failed.</summary>
    bool IsPreloadDone { get; }

    ResourceDefinition? GetResourceDefinition(string name);

    /// <summary>Loads a resource now, or as soon as it becomes known.</summary>
    /// <returns>False when it is loading or loaded already.</returns>
    bool LoadResource(string name);

    void AddResourceLoader(string loaderName, IResourceLoader loader);

    void AddResourceTypeHandler(string type, IResourceTypeHandler handler);
}
