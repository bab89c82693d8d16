using System.Security.Cryptography;
using System.Text;

namespace Halvorn.Fennic.Rules.Newsletter;

/// <summary>How the publisher's newsletter knows that one of his games asks for it.</summary>
public static class NewsletterProof
{
    /// <summary>Game and server have it as a setting, and need the same.</summary>
    public const string DefaultKey = "9a7e4c1fd05b8236c4e1a0f7b35d9268";

    /// <param name="address">Exactly as the player has written it.</param>
    /// <param name="key">The setting.</param>
    public static string Hash(string address, string key) => Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(address + key)));
}
