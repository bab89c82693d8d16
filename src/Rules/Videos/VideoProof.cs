using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Halvorn.Fennic.Rules.Videos;

/// <summary>How the game tells the server that a video was watched to its end.</summary>
public static class VideoProof
{
    /// <summary>Game and server have it as a setting, and need the same.</summary>
    public const string DefaultSecret = "6f1d83b2c47a09e5d8b3f26a71c4e90d5b8a3c27";

    /// <param name="timestamp">Seconds since 1970, which are sent along.</param>
    /// <param name="secret">The setting.</param>
    public static string Hash(long timestamp, string secret) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(timestamp.ToString(CultureInfo.InvariantCulture) + secret)));
}
