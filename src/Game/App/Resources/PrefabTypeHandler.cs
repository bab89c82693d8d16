/*
 * Turns loaded data into templates for the PrefabRepository, going by the data's runtime type: a
 * pack is passed on whole, a folder gives a template per file, and a single file takes the
 * definition's name.
 */
using System.Collections;
using System.Text;
using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Layout;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Reads templates of scene objects.</summary>
public sealed class PrefabTypeHandler(PrefabRepository repository) : IResourceTypeHandler
{
    public IEnumerator Handle(ResourceDefinition definition, object data)
    {
        switch (data)
        {
            case Bundle pack:
                yield return repository.OnAssetBundleLoaded(pack, definition.Name);
                break;
            case Dictionary<string, byte[]> files:
                foreach (var (path, file) in files) Add(Path.GetFileName(path), file);
                break;
            case byte[] file:
                Add(definition.Name, file);
                break;
        }
        yield return null;

        // A parse error leaves Handle, so later files of the folder are not added, while those
        // before it stay.
        void Add(string name, byte[] file) => repository.Add(name, Template.Parse(name, Encoding.UTF8.GetString(file)), definition.Name);
    }
}
