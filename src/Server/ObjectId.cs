using System.Security.Cryptography;

namespace Halvorn.Fennic.Server;

/// <summary>The names of stored things: 24 hexadecimal digits, made by the client or here.</summary>
internal static class ObjectId
{
    public const int Length = 24;

    public static string New() => RandomNumberGenerator.GetHexString(Length, lowercase: true);

    public static bool IsValid(string? id) => id is { Length: Length } && id.All(char.IsAsciiHexDigit);
}
