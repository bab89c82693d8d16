using System.IO.Compression;
using Marvet.FileProvider.Common;

namespace Marvet.FileProvider.Zip;

/// <summary>An entry of an archive, or the place for one.</summary>
internal sealed class ZipFile : IFile
{
    private readonly ZipFileProvider host;
    private ZipArchiveEntry? entry;

    /// <param name="path">The name of the entry, which has no slash before it.</param>
    public ZipFile(ZipFileProvider host, string path)
    {
        (this.host, Path, entry) = (host, path, host.Archive.GetEntry(path));
        Directory.Create();
    }

    public IFileProvider Host => host;
    public string Path { get; }
    public bool Exists => entry is not null;
    public bool CanRead => true;
    public bool CanWrite => true;

    private IDirectory Directory => host.GetDirectory(Path[..Math.Max(0, Path.LastIndexOf('/'))]);

    /// <summary>A file that is not there reads as an empty one.</summary>
    public Stream Open(AccessMode mode)
    {
        Assertions.FileOpen(this, mode);
        if (mode is AccessMode.Read && !Exists) return new MemoryStream([], writable: false);
        Create();
        var stream = entry!.Open();
        if (mode is AccessMode.WriteTruncate) stream.SetLength(0);
        if (mode is AccessMode.WriteAppend) stream.Seek(0, SeekOrigin.End);
        return stream;
    }

    public void Create()
    {
        Assertions.EntryCreate(this);
        if (Exists) return;
        Directory.Create();
        entry = host.Archive.CreateEntry(Path);
    }

    public void Delete()
    {
        Assertions.EntryDelete(this);
        entry?.Delete();
        entry = null;
    }
}
