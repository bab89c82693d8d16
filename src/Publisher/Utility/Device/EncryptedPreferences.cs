using System.Globalization;
using System.Text;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;

namespace Marvet.Helper;

/// <summary>
/// Preferences that nobody reads at a glance: each is scrambled and kept under its key with "_encoded". That protects no secrets.
/// A plain value of the key still counts as long as no scrambled one is there.
/// </summary>
public static class EncryptedPreferences
{
    private static string secret = "quiet-otter-crane";

    private static Preferences Store => World.Current.System<Preferences>();

    /// <summary>Sets what the values are scrambled with. Earlier values can't be read afterwards.</summary>
    public static void Setup(string newSecret) => secret = newSecret;

    public static void SetString(string key, string value)
    {
        Store.Delete(key);
        Store.Set(Encoded(key), Convert.ToBase64String(Encoding.UTF8.GetBytes(Scramble(value))));
    }

    public static void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetFloat(string key, float value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public static string GetString(string key) => Read(key) ?? Store.Text(key);

    public static int GetInt(string key, int defaultValue = 0) => Read(key) is not { } text ? Store.Whole(key, defaultValue)
        : int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static float GetFloat(string key, float defaultValue = 0) => Read(key) is not { } text ? Store.Fraction(key, defaultValue)
        : float.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static bool HasKey(string key) => Store.Has(Encoded(key)) || Store.Has(key);

    public static void DeleteKey(string key)
    {
        Store.Delete(key);
        Store.Delete(Encoded(key));
    }

    /// <summary>Clears all preferences, also those that others have written.</summary>
    public static void DeleteAll() => Store.DeleteAll();

    public static void Save() => Store.Save();

    private static string Encoded(string key) => $"{key}_encoded";

    private static string? Read(string key) =>
        Store.Has(Encoded(key)) ? Scramble(Encoding.UTF8.GetString(Convert.FromBase64String(Store.Text(Encoded(key))))) : null;

    /// <summary>Done twice, it gives the text back.</summary>
    private static string Scramble(string text) => string.Concat(text.Select(static (unit, i) => (char)(unit ^ secret[i % secret.Length])));
}
