using System.Collections;
using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Brings what has been loaded into its repository: what is wanted of a pack, all files of a folder, or one file.</summary>
public sealed class PackTypeHandler<T>(PackedDefinitions<T> repository) : IResourceTypeHandler where T : class
{
    public IEnumerator Handle(ResourceDefinition definition, object data)
    {
        switch (data)
        {
            case Bundle pack:
                yield return repository.AddRequested(pack.Bytes, definition.Name);
                break;
            case Dictionary<string, byte[]> files:
                foreach (var (path, file) in files) repository.Add(Path.GetFileName(path), file, definition.Name);
                break;
            case byte[] file:
                repository.Add(definition.Name, file, definition.Name);
                break;
        }
        yield return null;
    }
}
