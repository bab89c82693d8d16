/*
 * Parses a manifest's text into a tree and passes the sections below its root to the loaders
 * registered for them, whether the text comes directly or as the data of a loaded resource.
 */
using System.Collections;
using System.Text;
using Halvorn.Core.Logging;

namespace Halvorn.Core.Resources;

/// <summary>Reads manifests, also those that are resources themselves.</summary>
public sealed class ManifestLoader(IGraphSerializerFactory factory) : IManifestLoader, IResourceTypeHandler
{
    private readonly LoaderCollection sections = new();

    public void AddLoader(string elementName, IGraphLoader loader) => sections.AddLoader(elementName, loader);

    public void LoadManifest(string data) => sections.Load(factory.CreateSerializer("manifest", data));

    /// <summary>
    /// Being an iterator, it does nothing until first advanced; the whole manifest is then read in
    /// that one step.
    /// </summary>
    public IEnumerator Handle(ResourceDefinition definition, object? data)
    {
        if (data is null) Logger.Log($"Skipped manifest loading of {definition.Name}", LogLevel.Warning);
        else LoadManifest(TextOf(data));
        yield return null;
    }

    /// <summary>
    /// StreamReader drops a leading byte order mark, which XmlDocument.LoadXml would reject.
    /// </summary>
    private static string TextOf(object data) => data switch
    {
        string text => text,
        byte[] bytes => new StreamReader(new MemoryStream(bytes), Encoding.UTF8).ReadToEnd(),
        _ => throw new ArgumentException("wrong type of data", nameof(data)),
    };
}
