namespace Marvet.FileProvider;

/// <summary>A small file system. Disposing it writes what is outstanding.</summary>
public interface IFileProvider : IDisposable
{
    bool IsReadOnly { get; }
    IDirectory RootDirectory { get; }

    IFile GetFile(string path);
    IDirectory GetDirectory(string path);
}
