namespace Halvorn.Core.Resources;

/// <summary>Reads manifests: documents whose sections each belong to somebody else.</summary>
public interface IManifestLoader
{
    void AddLoader(string elementName, IGraphLoader loader);

    void LoadManifest(string data);
}
