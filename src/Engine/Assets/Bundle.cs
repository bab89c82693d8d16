using System.IO.Compression;
using System.Text;

namespace Halvorn.Engine.Assets;

/// <summary>A pack of files that was downloaded or came with the game: a zip archive.</summary>
public sealed class Bundle(byte[] archive) : IDisposable
{
    private readonly ZipArchive zip = new(new MemoryStream(archive, writable: false));

    public IEnumerable<string> Names => zip.Entries.Select(entry => entry.FullName);

    /// <summary>The version of its content, which it is also known by: 32 hexadecimal digits.</summary>
    public string Digest => BundleDigest.Of(Names.Order(StringComparer.Ordinal).Select(name => (name, Bytes(name)!)));

    /// <summary>A file by its name, with or without the ending. None if it isn't there.</summary>
    public byte[]? Bytes(string name)
    {
        var entry = zip.GetEntry(name) ?? zip.Entries.FirstOrDefault(entry => Path.ChangeExtension(entry.FullName, null) == name);
        if (entry is null) return null;
        using var stream = entry.Open();
        using var content = new MemoryStream();
        stream.CopyTo(content);
        return content.ToArray();
    }

    public string? Text(string name) => Bytes(name) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    public void Dispose() => zip.Dispose();
}
