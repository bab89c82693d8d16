using System.Security.Cryptography;
using System.Text.Json;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Device;

/// <summary>
/// Keeps one name with its password between runs. It is encrypted, and readable for this player of the machine only: who copies the file
/// alone, or looks into it, learns nothing.
/// </summary>
public sealed class SecretStore
{
    private readonly string secretFile, keyFile;

    public SecretStore() : this(World.Current.System<Folders>().Data) { }

    public SecretStore(string folder) => (secretFile, keyFile) = (Path.Combine(folder, "login"), Path.Combine(folder, "login.key"));

    public bool Exists => File.Exists(secretFile);

    /// <summary>Something was stored, but one of its two files is spoilt or gone.</summary>
    public bool IsDamaged => (Exists || File.Exists(keyFile)) && Read() is null;

    /// <summary>Takes the place of what was stored before.</summary>
    public void Write(string name, string password)
    {
        var key = RandomNumberGenerator.GetBytes(32);
        var plain = JsonSerializer.SerializeToUtf8Bytes<string[]>([name, password]);
        var (nonce, tag, hidden) = (RandomNumberGenerator.GetBytes(12), new byte[16], new byte[plain.Length]);
        using var cipher = new AesGcm(key, tag.Length);
        cipher.Encrypt(nonce, plain, hidden, tag);
        Delete();
        SafeFile.Write(keyFile, key, secret: true);
        SafeFile.Write(secretFile, [.. nonce, .. tag, .. hidden], secret: true);
    }

    public (string Name, string Password)? Read()
    {
        if (!Exists) return null;
        try
        {
            ReadOnlySpan<byte> stored = File.ReadAllBytes(secretFile);
            var plain = new byte[stored.Length - 28];
            using var cipher = new AesGcm(File.ReadAllBytes(keyFile), 16);
            cipher.Decrypt(stored[..12], stored[28..], stored[12..28], plain);
            return JsonSerializer.Deserialize<string[]>(plain) is [var name, var password] ? (name, password) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or CryptographicException or ArgumentException or OverflowException)
        {
            Log.Warning($"The stored login can't be read: {error.Message}");
            return null;
        }
    }

    public void Delete()
    {
        File.Delete(secretFile);
        File.Delete(keyFile);
    }
}
