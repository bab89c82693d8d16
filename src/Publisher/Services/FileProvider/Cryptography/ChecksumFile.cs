/*
 * Wraps a file so that reading and writing run through a ChecksumStream over the inner stream,
 * while path, existence and abilities come from the inner file. Only whole reads and whole
 * rewrites are offered.
 */
using Marvet.Cryptography;
using Marvet.FileProvider.Common;

namespace Marvet.FileProvider.Cryptography;

/// <summary>A file that ends in the digest of its content.</summary>
internal sealed class ChecksumFile(ChecksumFileProvider host, IFile file, string algorithm) : IFile
{
    public IFileProvider Host => host;
    public string Path => file.Path;
    public bool Exists => file.Exists;
    public bool CanRead => file.CanRead;
    public bool CanWrite => file.CanWrite;

    public Stream Open(AccessMode mode)
    {
        // Has to precede the inner Open, which for WriteTruncate would already empty the file.
        Assertions.FileOpen(this, mode);
        return mode switch
        {
            AccessMode.Read => ChecksumStream.Read(file.Open(mode), algorithm),
            AccessMode.WriteTruncate => ChecksumStream.Write(file.Open(mode), algorithm),
            // The digest in the middle would make the file unreadable.
            AccessMode.WriteAppend => throw new NotSupportedException("Cannot create appending checksum stream"),
            _ => throw new NotSupportedException("Cannot create read-write checksum stream"),
        };
    }

    public void Create()
    {
        // Host is the guarding provider, whose IsReadOnly is that of the inner one.
        Assertions.EntryCreate(this);
        file.Create();
    }

    public void Delete()
    {
        Assertions.EntryDelete(this);
        file.Delete();
    }
}
