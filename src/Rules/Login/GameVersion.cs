using System.Security.Cryptography;
using System.Text;

namespace Halvorn.Fennic.Rules.Login;

/// <summary>Which version of the game this is, and how a client proves it to the server.</summary>
public static class GameVersion
{
    /// <summary>Used where neither side's configuration names another salt.</summary>
    public const string DefaultSalt = "fennec-and-friends-keep-the-gate-shut-40";

    public static string Current { get; } = typeof(GameVersion).Assembly.GetName().Version!.ToString(3);

    /// <summary>Made by the client from its version, checked by the server against its own.</summary>
    public static string Digest(string version, string platform, string salt) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(version + platform + salt)));
}
