using System.Collections;
using System.Text;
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
        var plain = Encoding.UTF8.GetString((byte[])data);
        yield return repository.AddRequested(name => BuiltIn.Text($"objects/{name}") ?? plain, definition.Name);
        definition.State = ResourceState.LoadedUnloaded;
    }
}
