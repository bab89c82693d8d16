using System.IO.Compression;
using Halvorn.Engine.Assets;

namespace Halvorn.Fennic.Server.Features.Resources;

/// <summary>A folder of resources as the client downloads it: one archive, named by what is in it.</summary>
internal sealed class Pack(string name, string folder)
{
    private readonly Lazy<string> digest = new(() => BundleDigest.Of(
        FilesOf(folder).Select(file => (file.Name, File.ReadAllBytes(file.File)))));
    private readonly Lazy<byte[]> archive = new(() => Zip(folder));

    /// <summary>Its path below the folder of packs, with "/".</summary>
    public string Name => name;

    public string Digest => digest.Value;
    public byte[] Archive => archive.Value;

    private static IEnumerable<(string Name, string File)> FilesOf(string folder) => Directory
        .EnumerateFiles(folder).Order(StringComparer.Ordinal).Select(file => (Path.GetFileName(file), file));

    private static byte[] Zip(string folder)
    {
        using var stream = new MemoryStream();
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create))
            foreach (var (name, file) in FilesOf(folder)) zip.CreateEntryFromFile(file, name);
        return stream.ToArray();
    }
}
