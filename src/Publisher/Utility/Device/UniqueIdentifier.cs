using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;

namespace Marvet;

/// <summary>Names the player of this device. It is made once and kept with the preferences.</summary>
public static class UniqueIdentifier
{
    public const string PreferenceIdentifier = "PlayerId";

    /// <summary>Empty until there is one.</summary>
    public static string Identifier
    {
        get => Store.Text(PreferenceIdentifier);
        set
        {
            Store.Set(PreferenceIdentifier, value);
            Store.Save();
        }
    }

    private static Preferences Store => World.Current.System<Preferences>();

    /// <param name="hash">A new one is a digest; otherwise it says openly what it is made of.</param>
    public static string GetUniqueDeviceIdentifier(bool hash, string salt)
    {
        if (Identifier.Length == 0) Identifier = GenerateNewIdentifier(hash, salt);
        return Identifier;
    }

    public static void DeleteIdentifier() => Store.Delete(PreferenceIdentifier);

    private static string GenerateNewIdentifier(bool hash, string salt)
    {
        var machine = World.Current.System<Machine>();
        var text = string.Create(CultureInfo.InvariantCulture,
            $"{machine.Id}|{machine.Model}|{machine.System}|{DateTime.Now}|{Chance()}{Chance()}|{salt}");
        return hash ? Convert.ToHexString(SHA512.HashData(Encoding.UTF8.GetBytes(text))) : text;

        static int Chance() => RandomNumberGenerator.GetInt32(1, 99999999);
    }
}
