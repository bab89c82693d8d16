/*
 * Opens or creates a zip file for reading and writing and hands out a file object for each path.
 * FromPath is the only way in, and the files and directories made here get the provider itself,
 * whose Archive they share. Dispose closes that archive and so ends their use.
 */
using System.IO.Compression;
using Marvet.FileProvider.Common;

namespace Marvet.FileProvider.Zip;

/// <summary>Keeps its files in one archive on the disk, which is written when the provider is disposed.</summary>
public sealed class ZipFileProvider : NoDirectoryFileProvider
{
    private readonly Dictionary<string, ZipFile> files = new(FilepathComparer.Instance);

    private ZipFileProvider(ZipArchive archive) => Archive = archive;

    public override bool IsReadOnly => false;

    internal ZipArchive Archive { get; }

    /// <summary>Fails when the file is there but no archive.</summary>
    public static ZipFileProvider FromPath(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var stream = File.Open(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.Read);
        // Until the archive exists nothing else owns the stream, so a failing constructor must
        // release it here or the file stays open.
        try { return new ZipFileProvider(new ZipArchive(stream, ZipArchiveMode.Update)); }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    public override IFile GetFile(string path)
    {
        if (files.TryGetValue(path, out var known)) return known;
        var whole = FilepathUtility.Canonicalize(path);
        if (whole.Length == 0) throw new ArgumentException("The root is no file", nameof(path));
        // Remembered, so that later requests for the path get this same object.
        return files[whole] = new ZipFile(this, whole[1..]);
    }

    public override void Dispose() => Archive.Dispose();

    protected override NoDirectoryDirectory CreateDirectory(string path) => new ZipDirectory(this, path);
}
