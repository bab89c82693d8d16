using Marvet.FileProvider.Common;

namespace Marvet.FileProvider.Zip;

/// <summary>A directory that an archive's files are thought to be in.</summary>
internal sealed class ZipDirectory(ZipFileProvider host, string path) : IDirectory
{
    public IFileProvider Host => host;
    public string Path => path;
    public bool Exists { get; private set; }

    private IEnumerable<string> FilesBelow => host.Archive.Entries.Select(static entry => entry.FullName)
        .Where(name => FilepathUtility.Canonicalize(name).StartsWith($"{path}/", StringComparison.Ordinal));

    public void Create()
    {
        if (Exists) return;
        Exists = true;
        if (path.Length > 0) host.GetDirectory(path[..path.LastIndexOf('/')]).Create();
    }

    public void Delete() => Delete(recursive: false);

    public void Delete(bool recursive)
    {
        var below = host.DirectoriesBelow(path).ToList();
        var files = FilesBelow.ToList();
        if (!recursive && below.Count + files.Count > 0) return;
        foreach (var file in files) host.GetFile(file).Delete();
        foreach (var directory in below) directory.Exists = false;
        Exists = false;
    }
}
