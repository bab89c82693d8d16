using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Start;
using Marvet.Extensions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Portal;

/// <summary>The portal account as earlier versions have stored it: masked, among the preferences.</summary>
internal static class MaskedPortalLogin
{
    private const string Key = "PortalLoginDataNew", OldestKey = "PortalLoginData";

    public static bool Exists => Preferences.Has(Key) || Preferences.Has(OldestKey);

    private static Preferences Preferences => World.Current.System<Preferences>();

    /// <summary>Puts it where it is safe.</summary>
    public static void Move()
    {
        Move(OldestKey);
        Move(Key);
    }

    public static void Remove()
    {
        Preferences.Delete(OldestKey);
        Preferences.Delete(Key);
    }

    private static void Move(string key)
    {
        if (!Preferences.Has(key)) return;
        try
        {
            var config = ServiceLocator.GetService<IConfigDataProvider>().ConfigData;
            var stored = JsonConvert.DeserializeObject<Stored>(Preferences.Text(key));
            var name = Unmask(stored.NameArray, stored.Name, config.PortalNameMask);
            var password = Unmask(stored.PwArray, stored.Password, config.PortalPasswordMask);
            new PortalLoginData(name, password).SaveToPlayerPrefs();
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            Log.Warning($"The stored portal account can't be read: {error.Message}");
        }
        Preferences.Delete(key);
        Preferences.Save();
    }

    /// <param name="bytes">The oldest versions have stored the masked text only. Not every text survives that.</param>
    /// <param name="text">The same bytes as a text.</param>
    /// <param name="mask">What is longer was never masked.</param>
    private static string Unmask(byte[]? bytes, string? text, byte[] mask)
    {
        bytes ??= (text ?? "").GetBytes();
        for (var i = 0; i < Math.Min(bytes.Length, mask.Length); i++) bytes[i] ^= mask[i];
        return bytes.GetString();
    }

    private readonly record struct Stored(string? Name, string? Password, byte[]? NameArray, byte[]? PwArray);
}
