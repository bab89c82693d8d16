using System.Xml.Linq;
using Microsoft.Extensions.FileProviders;

namespace Halvorn.Fennic.Server.Features.Resources;

/// <summary>
/// Serves what clients download while they run. Below content/server/packs each folder that holds files is a pack; packs.xml lists them
/// with their digests, and a client asks for {platform}/{pack}.{digest}. Plain files lie in content/server/assets.
/// </summary>
internal sealed class ContentServer(ServerOptions options) : IWebFeature
{
    private readonly Dictionary<string, Pack> packs = Find(Path.Combine(options.ContentFolder, "packs"));

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/content/{platform}/packs.xml", () => Results.Text(Manifest().ToString(), "text/xml"));
        routes.MapGet("/content/{platform}/{**path}", (string path) => packs.TryGetValue(path, out var pack)
            ? Results.Bytes(pack.Archive, "application/zip") : Results.NotFound());

        var assets = Path.Combine(options.ContentFolder, "assets");
        if (!Directory.Exists(assets)) return;
        var files = new PhysicalFileProvider(assets);
        routes.MapGet("/content/assets/{**path}", (string path) => files.GetFileInfo(path) is { Exists: true, PhysicalPath: { } file }
            ? Results.File(file) : Results.NotFound());
    }

    private XElement Manifest() => new("manifest", new XElement("assetBundles",
        packs.Values.Select(pack => new XElement("assetBundle", new XAttribute("name", pack.Name), new XAttribute("hash", pack.Digest)))));

    /// <summary>The packs by the name under which they are asked for.</summary>
    private static Dictionary<string, Pack> Find(string folder) => !Directory.Exists(folder) ? [] : Directory
        .EnumerateDirectories(folder, "*", SearchOption.AllDirectories)
        .Where(pack => Directory.EnumerateFiles(pack).Any())
        .Select(pack => new Pack(Path.GetRelativePath(folder, pack).Replace(Path.DirectorySeparatorChar, '/'), pack))
        .ToDictionary(pack => $"{pack.Name}.{pack.Digest}");
}
