namespace Marvet.FileProvider;

/// <summary>A file of some provider.</summary>
public interface IFile : IFileSystemEntry
{
    bool CanRead { get; }
    bool CanWrite { get; }

    /// <summary>Whoever opens it for writing creates it.</summary>
    Stream Open(AccessMode mode);
}
