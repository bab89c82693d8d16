using System.Security.Cryptography;
using System.Text;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Safekeeping;

namespace Halvorn.Fennic.App.Device;

/// <summary>Names this device to the server.</summary>
public static class EncodingUtils
{
    public const string UDID_KEY = "player_prefs_udid";

    /// <summary>All installations that share preferences need the same.</summary>
    private const string Salt = "every-burrow-has-two-doors-and-the-fennec-knows-which-one-is-yours.";

    /// <summary>Stands in for the identifier until the game ends.</summary>
    public static string? OverrideIdentifier
    {
        get => World.Current.System<Override>().Identifier;
        set => World.Current.System<Override>().Identifier = value;
    }

    /// <summary>The key to the player's account. It is made once and kept, even if the machine's own identifier changes.</summary>
    public static string GetUniqueDeviceIdentifier()
    {
        if (!string.IsNullOrEmpty(OverrideIdentifier)) return OverrideIdentifier;
        var (preferences, spare) = (World.Current.System<Preferences>(), World.Current.System<SpareKey>());
        var stored = preferences.Text(UDID_KEY);
        // The key that lies with the zoo comes first: that folder may have been brought here from another machine.
        var identifier = spare.Kept ?? (SpareKey.IsWhole(stored) ? stored : MakeIdentifier());
        spare.Keep(identifier);
        if (identifier == stored) return identifier;
        preferences.Set(UDID_KEY, identifier);
        preferences.Save();
        return identifier;
    }

    /// <summary>Tells devices apart in reports, and opens no account.</summary>
    public static string GetReportIdentifier() =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(GetUniqueDeviceIdentifier())))[..12];

    private static string MakeIdentifier() =>
        Convert.ToHexString(SHA512.HashData(Encoding.ASCII.GetBytes(World.Current.System<Machine>().Id + Salt)));

    private sealed class Override
    {
        public string? Identifier { get; set; }
    }
}
