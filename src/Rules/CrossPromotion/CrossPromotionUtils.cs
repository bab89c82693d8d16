using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Halvorn.Fennic.Rules.CrossPromotion;

/// <summary>How the game tells the publisher that a player has come to another game through this one.</summary>
public static class CrossPromotionUtils
{
    /// <summary>Game and server have it as a setting, and need the same.</summary>
    public const string DefaultKey = "c81d5e07fa3b9264d0e7a15c38f42b96ed70a4b1";

    /// <param name="user">The player's id for the publisher's services.</param>
    /// <param name="game">The game that he comes from, by its number in the publisher's catalogue.</param>
    /// <param name="target">The game that he has installed.</param>
    /// <param name="key">The setting.</param>
    public static string CalculateHash(string user, int game, int target, string key) =>
        Convert.ToHexStringLower(SHA1.HashData(Encoding.ASCII.GetBytes(
            string.Create(CultureInfo.InvariantCulture, $"{user}{game}{target}{key}"))));
}
