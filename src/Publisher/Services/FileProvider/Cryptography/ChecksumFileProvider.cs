using Marvet.FileProvider.Common;

namespace Marvet.FileProvider.Cryptography;

/// <summary>Guards the files of another provider: each carries a digest of its content, which is compared when it is read.</summary>
/// <param name="algorithm">The digest, such as "SHA1".</param>
public sealed class ChecksumFileProvider(IFileProvider inner, string algorithm) : IFileProvider
{
    public bool IsReadOnly => inner.IsReadOnly;
    public IDirectory RootDirectory => new ChecksumDirectory(this, inner.RootDirectory);

    public IFile GetFile(string path) => new ChecksumFile(this, inner.GetFile(FilepathUtility.Canonicalize(path)), algorithm);
    public IDirectory GetDirectory(string path) => new ChecksumDirectory(this, inner.GetDirectory(FilepathUtility.Canonicalize(path)));
    public void Dispose() => inner.Dispose();
}
