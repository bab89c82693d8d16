namespace Halvorn.Core.Resources;

/// <summary>Hands each section to the loader that is registered under its name. Others are skipped.</summary>
public sealed class LoaderCollection : IGraphLoader
{
    private readonly Dictionary<string, IGraphLoader> loaders = [];

    public void AddLoader(string elementName, IGraphLoader loader) => loaders[elementName] = loader;

    public void RemoveLoader(string elementName) => loaders.Remove(elementName);

    public void Load(IGraphSerializer node)
    {
        foreach (var section in node.GetChildNodes("*"))
            if (loaders.TryGetValue(section.Name, out var loader)) loader.Load(section);
    }
}
