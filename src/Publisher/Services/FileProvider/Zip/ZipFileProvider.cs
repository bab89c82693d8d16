using System.IO.Compression;
using Marvet.FileProvider.Common;

namespace Marvet.FileProvider.Zip;

/// <summary>
/// Keeps its files in one archive on the disk, which is written when the provider is disposed. The archive knows no directories: they are
/// only remembered, and each that is asked for exists.
/// </summary>
public sealed class ZipFileProvider : IFileProvider
{
    private readonly Dictionary<string, ZipFile> files = new(FilepathComparer.Instance);
    private readonly Dictionary<string, ZipDirectory> directories = new(FilepathComparer.Instance);

    private ZipFileProvider(ZipArchive archive) => Archive = archive;

    public bool IsReadOnly => false;
    public IDirectory RootDirectory => GetDirectory("/");

    internal ZipArchive Archive { get; }

    /// <summary>Fails when the file is there but no archive.</summary>
    public static ZipFileProvider FromPath(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var stream = File.Open(path, FileMode.OpenOrCreate, FileAccess.ReadWrite);
        try { return new ZipFileProvider(new ZipArchive(stream, ZipArchiveMode.Update)); }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    public IFile GetFile(string path)
    {
        if (files.TryGetValue(path, out var known)) return known;
        var whole = FilepathUtility.Canonicalize(path);
        if (whole.Length == 0) throw new ArgumentException("The root is no file", nameof(path));
        return files[whole] = new ZipFile(this, whole[1..]);
    }

    public IDirectory GetDirectory(string path)
    {
        if (directories.TryGetValue(path, out var known)) return known;
        var directory = new ZipDirectory(this, FilepathUtility.Canonicalize(path));
        directories[directory.Path] = directory;
        directory.Create();
        return directory;
    }

    public void Dispose() => Archive.Dispose();

    internal IEnumerable<ZipDirectory> DirectoriesBelow(string path) =>
        directories.Values.Where(directory => directory.Path.StartsWith($"{path}/", StringComparison.Ordinal));
}
