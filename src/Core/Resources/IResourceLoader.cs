namespace Halvorn.Core.Resources;

/// <summary>Fetches resources from one kind of place and hands them to their type handlers.</summary>
public interface IResourceLoader
{
    void LoadResource(ResourceDefinition definition);
}
