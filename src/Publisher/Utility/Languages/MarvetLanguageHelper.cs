using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;

namespace Marvet.Languages;

/// <summary>The languages as the publisher's portal calls them. The game, its server and all links to the portal go by these.</summary>
public static class MarvetLanguageHelper
{
    private static readonly string[] PortalLanguageCodes =
        ["BG", "CZ", "DK", "DE", "GR", "ES", "FR", "HR", "IR", "IT", "HU", "NL", "PL", "RO", "RU", "SE", "TR", "EN"];

    private static readonly Dictionary<string, SystemLanguage> OwnCodes = new(StringComparer.OrdinalIgnoreCase)
    {
        ["BR"] = SystemLanguage.Portuguese,
        ["KR"] = SystemLanguage.Korean,
        ["DK"] = SystemLanguage.Danish,
        ["SE"] = SystemLanguage.Swedish,
        ["VN"] = SystemLanguage.Vietnamese,
        ["GR"] = SystemLanguage.Greek,
        ["CZ"] = SystemLanguage.Czech,
    };

    public static string GetLanguageCode(SystemLanguage language)
    {
        foreach (var (code, own) in OwnCodes)
            if (own == language) return code;
        return LanguageHelper.GetLanguageCode(language);
    }

    /// <summary>Takes the common code of a language as well.</summary>
    public static SystemLanguage GetSystemLanguageForCode(string upCode) =>
        OwnCodes.TryGetValue(upCode, out var language) ? language : LanguageHelper.GetSystemLanguageForCode(upCode);

    /// <summary>The language of the device.</summary>
    public static string GetSystemLanguageCode() => GetLanguageCode(World.Current.System<Machine>().SystemLanguage);

    /// <summary>The language of the device if the portal speaks it, otherwise English.</summary>
    public static string GetValidPortalLanguageCode() =>
        GetSystemLanguageCode() is var code && PortalLanguageCodes.Contains(code) ? code : "EN";
}
