/*
 * Passes calls on to the inner directory but names the guarding provider as Host, so that files
 * looked up through it come back as ChecksumFile.
 */
namespace Marvet.FileProvider.Cryptography;

/// <summary>A directory whose files are guarded.</summary>
internal sealed class ChecksumDirectory(ChecksumFileProvider host, IDirectory directory) : IDirectory
{
    public IFileProvider Host => host;
    public string Path => directory.Path;
    public bool Exists => directory.Exists;

    public void Create() => directory.Create();
    public void Delete() => directory.Delete();
    public void Delete(bool recursive) => directory.Delete(recursive);
}
