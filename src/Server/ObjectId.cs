using System.Security.Cryptography;
using System.Text;

namespace Halvorn.Fennic.Server;

/// <summary>The names of stored things: 24 hexadecimal digits, made by the client or here.</summary>
internal static class ObjectId
{
    public const int Length = 24;

    public static string New() => RandomNumberGenerator.GetHexString(Length, lowercase: true);

    /// <summary>The same name for the same text, for things that the content names by a word.</summary>
    public static string Of(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..Length];

    public static bool IsValid(string? id) => id is { Length: Length } && id.All(char.IsAsciiHexDigit);
}
