/*
 * Works its files out from the archive's entries at each enumeration, so it keeps no list that
 * could go stale.
 */
using Marvet.FileProvider.Common;

namespace Marvet.FileProvider.Zip;

/// <summary>A directory that an archive's files are thought to be in.</summary>
internal sealed class ZipDirectory(ZipFileProvider host, string path) : NoDirectoryDirectory(host, path)
{
    private readonly ZipFileProvider host = host;

    /// <summary>
    /// For "/a", the last slash of "/a/b" is at 2, the length of Path; that of "/a/c/d" is at 4, so
    /// it lies deeper.
    /// </summary>
    public override IEnumerable<IFile> Files => PathsBelow.Where(path => path.LastIndexOf('/') == Path.Length).Select(host.GetFile);

    protected override IEnumerable<IFile> FilesBelow => PathsBelow.Select(host.GetFile);

    /// <summary>
    /// The added slash keeps "/ab" out of "/a".
    /// </summary>
    private IEnumerable<string> PathsBelow => host.Archive.Entries.Select(static entry => FilepathUtility.Canonicalize(entry.FullName))
        .Where(path => path.StartsWith($"{Path}/", StringComparison.Ordinal));
}
