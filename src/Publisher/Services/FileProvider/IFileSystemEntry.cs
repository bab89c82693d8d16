namespace Marvet.FileProvider;

/// <summary>A file or a directory, which may be there or not.</summary>
public interface IFileSystemEntry
{
    IFileProvider Host { get; }

    /// <summary>From the root of its host, in the form that <see cref="Common.FilepathUtility"/> gives it.</summary>
    string Path { get; }

    bool Exists { get; }

    void Create();
    void Delete();
}
