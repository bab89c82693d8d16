using System.IO.Compression;
using Marvet.FileProvider.Common;

namespace Marvet.FileProvider.Zip;

/// <summary>An entry of an archive, or the place for one.</summary>
internal sealed class ZipFile : NoDirectoryFile
{
    private readonly ZipFileProvider host;
    private ZipArchiveEntry? entry;

    /// <param name="path">The name of the entry, which has no slash before it.</param>
    public ZipFile(ZipFileProvider host, string path) : base(host, path)
    {
        (this.host, Path, entry) = (host, path, host.Archive.GetEntry(path));
        if (Exists) ContainingDirectory.Create();
    }

    public override IFileProvider Host => host;
    public override string Path { get; }
    public override bool Exists => entry is not null;
    public override bool CanRead => true;
    public override bool CanWrite => true;

    /// <summary>A file that is not there reads as an empty one.</summary>
    public override Stream Open(AccessMode mode)
    {
        Assertions.FileOpen(this, mode);
        if (mode is AccessMode.Read && !Exists) return new MemoryStream([], writable: false);
        Create();
        var stream = entry!.Open();
        if (mode is AccessMode.WriteTruncate) stream.SetLength(0);
        if (mode is AccessMode.WriteAppend) stream.Seek(0, SeekOrigin.End);
        return stream;
    }

    public override void Create()
    {
        Assertions.EntryCreate(this);
        if (Exists) return;
        ContainingDirectory.Create();
        entry = host.Archive.CreateEntry(Path);
    }

    public override void Delete()
    {
        Assertions.EntryDelete(this);
        entry?.Delete();
        entry = null;
    }
}
