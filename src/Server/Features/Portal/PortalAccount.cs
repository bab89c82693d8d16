using System.Security.Cryptography;

namespace Halvorn.Fennic.Server.Features.Portal;

/// <summary>An account of the web portal, with which a player reaches the same zoo from other devices.</summary>
[Document("PortalAccount")]
internal sealed class PortalAccount
{
    private const int Rounds = 100_000, HashLength = 32;

    public string Email { get; set; } = "";
    public byte[] Salt { get; set; } = [];
    public byte[] PasswordHash { get; set; } = [];

    /// <summary>The game account that it opens.</summary>
    public string? Player { get; set; }

    public void SetPassword(string password)
    {
        Salt = RandomNumberGenerator.GetBytes(16);
        PasswordHash = Hash(password);
    }

    public bool Fits(string password) => CryptographicOperations.FixedTimeEquals(Hash(password), PasswordHash);

    private byte[] Hash(string password) => Rfc2898DeriveBytes.Pbkdf2(password, Salt, Rounds, HashAlgorithmName.SHA256, HashLength);
}
