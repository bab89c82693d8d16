namespace Marvet.FileProvider.Common;

/// <summary>A provider whose storage knows no directories: they are only remembered, and each that is asked for exists.</summary>
public abstract class NoDirectoryFileProvider : IFileProvider
{
    private readonly Dictionary<string, NoDirectoryDirectory> directories = new(FilepathComparer.Instance);

    public abstract bool IsReadOnly { get; }

    public IDirectory RootDirectory => GetDirectoryInternal("/");

    public abstract IFile GetFile(string path);

    public virtual IDirectory GetDirectory(string path) => GetDirectoryInternal(path);

    /// <summary>The same object for all spellings of a path.</summary>
    public NoDirectoryDirectory GetDirectoryInternal(string path)
    {
        if (directories.TryGetValue(path, out var known)) return known;
        var directory = CreateDirectory(FilepathUtility.Canonicalize(path));
        directories[directory.Path] = directory;
        directory.Create();
        return directory;
    }

    public abstract void Dispose();

    internal NoDirectoryDirectory GetDirectoryAround(string path) => GetDirectoryInternal(path[..Math.Max(0, path.LastIndexOf('/'))]);

    protected abstract NoDirectoryDirectory CreateDirectory(string path);
}
