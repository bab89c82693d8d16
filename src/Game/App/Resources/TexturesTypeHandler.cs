using System.Collections;
using Halvorn.Core.Resources;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Reads all pictures of a folder as one definition, in the order of their names.</summary>
public sealed class TexturesTypeHandler(TextureRepository repository) : IResourceTypeHandler
{
    public IEnumerator Handle(ResourceDefinition definition, object data)
    {
        var files = ((Dictionary<string, byte[]>)data).OrderBy(static file => file.Key, StringComparer.Ordinal);
        repository.Add(definition.Name, [.. files.Select(static file => TextureTypeHandler.Read(file.Key, file.Value))]);
        yield return null;
    }
}
