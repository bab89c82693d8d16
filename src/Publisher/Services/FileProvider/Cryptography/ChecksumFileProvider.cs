using System.Security.Cryptography;
using Marvet.FileProvider.Common;

namespace Marvet.FileProvider.Cryptography;

/// <summary>Guards the files of another provider: each carries a digest of its content, which is compared when it is read.</summary>
/// <param name="algorithm">The digest, such as "SHA1".</param>
public sealed class ChecksumFileProvider(IFileProvider inner, string algorithm) : IFileProvider
{
    private readonly string algorithm = Known(algorithm);

    public bool IsReadOnly => inner.IsReadOnly;
    public IDirectory RootDirectory => new ChecksumDirectory(this, inner.RootDirectory);

    public IFile GetFile(string path) => new ChecksumFile(this, inner.GetFile(FilepathUtility.Canonicalize(path)), algorithm);
    public IDirectory GetDirectory(string path) => new ChecksumDirectory(this, inner.GetDirectory(FilepathUtility.Canonicalize(path)));
    public void Dispose() => inner.Dispose();

    /// <summary>An unknown name fails here, and not when the first file has been emptied to be written.</summary>
    private static string Known(string algorithm)
    {
        IncrementalHash.CreateHash(new HashAlgorithmName(algorithm)).Dispose();
        return algorithm;
    }
}
