using System.Security.Cryptography;
using System.Text;

namespace Marvet.Crypto;

/// <summary>Digests of texts in UTF-8, and random texts.</summary>
public static class CryptoHelper
{
    /// <summary>In lower-case hexadecimal digits.</summary>
    public static string CreateMD5(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    public static byte[] GetSHA256Hash(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));

    /// <summary>Lower-case hexadecimal digits, at most 64.</summary>
    public static string GetRandomString(int length)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(length);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(length, 64);
        return RandomNumberGenerator.GetHexString(length, lowercase: true);
    }
}
