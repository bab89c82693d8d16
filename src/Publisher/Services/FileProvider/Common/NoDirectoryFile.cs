namespace Marvet.FileProvider.Common;

/// <summary>A file of a storage that knows no directories. Its path says which one it is in.</summary>
public abstract class NoDirectoryFile(NoDirectoryFileProvider host, string path) : IFile
{
    public abstract IFileProvider Host { get; }
    public virtual IDirectory ContainingDirectory { get; } = host.GetDirectoryAround(path);
    public abstract string Path { get; }
    public abstract bool Exists { get; }
    public abstract bool CanRead { get; }
    public abstract bool CanWrite { get; }

    public abstract Stream Open(AccessMode mode);
    public abstract void Create();
    public abstract void Delete();
}
