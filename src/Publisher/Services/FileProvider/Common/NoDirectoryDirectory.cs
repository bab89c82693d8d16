namespace Marvet.FileProvider.Common;

/// <summary>A directory that files are thought to be in, by their paths.</summary>
public abstract class NoDirectoryDirectory : IDirectory
{
    private readonly List<NoDirectoryDirectory> directories = [];
    private readonly NoDirectoryDirectory? parent;

    /// <param name="path">In the form that <see cref="FilepathUtility"/> gives it.</param>
    protected NoDirectoryDirectory(NoDirectoryFileProvider host, string path)
    {
        (Host, Path) = (host, path);
        parent = path.Length > 0 ? host.GetDirectoryAround(path) : null;
        parent?.directories.Add(this);
    }

    public IFileProvider Host { get; }
    public string Path { get; }
    public bool Exists { get; private set; }

    /// <summary>Null for the root.</summary>
    public virtual IDirectory? ContainingDirectory => parent;

    /// <summary>Its own files, without those of the directories in it.</summary>
    public abstract IEnumerable<IFile> Files { get; }

    /// <summary>The files at any depth. A storage that holds some in directories which nobody has asked for yet names those too.</summary>
    protected virtual IEnumerable<IFile> FilesBelow => Files.Concat(directories.SelectMany(static directory => directory.FilesBelow));

    public virtual void Create()
    {
        ContainingDirectory?.Create();
        Exists = true;
    }

    public void Delete() => Delete(recursive: false);

    public virtual void Delete(bool recursive)
    {
        if (!recursive && (directories.Count > 0 || FilesBelow.Any())) return;
        foreach (var file in FilesBelow.ToList()) file.Delete();
        Vanish();
    }

    private void Vanish()
    {
        foreach (var directory in directories) directory.Vanish();
        Exists = false;
    }
}
