using System.Security.Cryptography;
using System.Text;

namespace Halvorn.Engine.Assets;

/// <summary>Names a pack by what is in it. The server, which knows no engine, compiles this very file.</summary>
internal static class BundleDigest
{
    /// <summary>The version of a pack with these files, in the order of their names.</summary>
    public static string Of(IEnumerable<(string Name, byte[] Content)> files)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        foreach (var (name, content) in files)
        {
            hash.AppendData(Encoding.UTF8.GetBytes($"{name}\n"));
            hash.AppendData(content);
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
