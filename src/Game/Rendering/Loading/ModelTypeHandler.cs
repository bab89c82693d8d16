using System.Collections;
using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;
using Halvorn.Fennic.App.Resources;

namespace Halvorn.Fennic.Rendering.Loading;

/// <summary>
/// Makes the templates of things whose models come with the game. What has several parts or does more than to stand there has a file of its
/// name in the folder "objects"; all others are like the one file that is the resource.
/// </summary>
public sealed class ModelTypeHandler(PrefabRepository repository) : IResourceTypeHandler
{
    public IEnumerator Handle(ResourceDefinition definition, object data)
    {
        yield return repository.AddRequested(name => BuiltIn.Bytes($"objects/{name}") ?? (byte[])data, definition.Name);
        definition.State = ResourceState.LoadedUnloaded;
    }
}
