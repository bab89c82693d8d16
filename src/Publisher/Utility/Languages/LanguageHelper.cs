/*
 * Turns the engine's languages into two-letter codes and codes back into languages, by tables that
 * aren't changed once they are filled. GetLanguageCode looks a language up by its key, while
 * GetSystemLanguageForCode goes through the same table from the top. The portal's few differing
 * codes are tried before the common table. The one thing that changes later is the culture that
 * GetDefaultCultureInfo keeps.
 */
using System.Globalization;
using Halvorn.Engine.Device;
using static Halvorn.Engine.Device.SystemLanguage;

namespace Marvet.Languages;

/// <summary>Two letters for each language. What has none counts as English.</summary>
public static class LanguageHelper
{
    /// <summary>
    /// Stands in for a key that the common or the shop's table lacks. GetSystemLanguageForCode
    /// returns English in the same case, so change both together.
    /// </summary>
    private const string Otherwise = "EN";

    // The first language of a code is the one that the code stands for.
    private static readonly OrderedDictionary<SystemLanguage, string> Languages = new()
    {
        [Afrikaans] = "AF", [Arabic] = "AR", [Basque] = "EU", [Belarusian] = "BY", [Bulgarian] = "BG", [Catalan] = "CA", [Chinese] = "ZH",
        [Czech] = "CS", [Danish] = "DA", [Dutch] = "NL", [English] = "EN", [Estonian] = "ET", [Faroese] = "FO", [Finnish] = "FI",
        [French] = "FR", [German] = "DE", [Greek] = "EL", [Hebrew] = "IW", [Hungarian] = "HU", [Icelandic] = "IS", [Indonesian] = "IN",
        [Italian] = "IT", [Japanese] = "JA", [Korean] = "KO", [Latvian] = "LV", [Lithuanian] = "LT", [Norwegian] = "NO", [Polish] = "PL",
        [Portuguese] = "PT", [Romanian] = "RO", [Russian] = "RU", [SerboCroatian] = "HR", [Slovak] = "SK", [Slovenian] = "SL",
        [Spanish] = "ES", [Swedish] = "SV", [Thai] = "TH", [Turkish] = "TR", [Ukrainian] = "UK", [Unknown] = "EN", [Vietnamese] = "VI",
        [ChineseSimplified] = "ZH", [ChineseTraditional] = "ZH",
    };

    /// <summary>
    /// Keys are matched with their case: "german" gives DE, but "German" falls back to EN.
    /// </summary>
    private static readonly Dictionary<string, string> SteamLanguages = new()
    {
        ["arabic"] = "AR", ["bulgarian"] = "BG", ["schinese"] = "ZH", ["tchinese"] = "ZH", ["czech"] = "CS", ["danish"] = "DA",
        ["dutch"] = "NL", ["english"] = "EN", ["finnish"] = "FI", ["french"] = "FR", ["german"] = "DE", ["greek"] = "EL",
        ["hungarian"] = "HU", ["italian"] = "IT", ["japanese"] = "JA", ["koreana"] = "KO", ["norwegian"] = "NO", ["polish"] = "PL",
        ["portuguese"] = "PT", ["romanian"] = "RO", ["russian"] = "RU", ["spanish"] = "ES", ["swedish"] = "SV", ["thai"] = "TH",
        ["turkish"] = "TR", ["ukrainian"] = "UK",
    };

    /// <summary>
    /// Holds just the languages whose portal code differs from the common one, such as DK instead
    /// of DA.
    /// </summary>
    private static readonly Dictionary<SystemLanguage, string> PortalDiffLanguages = new()
    {
        [Danish] = "DK", [Swedish] = "SE", [Arabic] = "AE", [Greek] = "GR", [Czech] = "CZ", [Vietnamese] = "VN",
    };

    /// <summary>
    /// Stays null after a search that finds nothing, so the next call searches again.
    /// </summary>
    private static CultureInfo? defaultCultureInfo;

    public static string GetLanguageCode(SystemLanguage language) => Languages.GetValueOrDefault(language, Otherwise);

    /// <summary>
    /// A language missing from the portal's table gives null, which leads on to the common one:
    /// Swedish ends as SE, German as DE.
    /// </summary>
    public static string GetLanguageCodeForPortal(SystemLanguage language) =>
        PortalDiffLanguages.GetValueOrDefault(language) ?? GetLanguageCode(language);

    /// <param name="language">As the shop calls it, in small letters.</param>
    public static string GetSteamLanguageCode(string language) => SteamLanguages.GetValueOrDefault(language, Otherwise);

    /// <summary>
    /// Includes Unknown and three entries for Chinese, in the order of the table.
    /// </summary>
    public static IReadOnlyCollection<SystemLanguage> GetAvailableLanguages() => Languages.Keys;

    /// <summary>One for each available language, so that some come more than once.</summary>
    public static IReadOnlyCollection<string> GetAvailableLanguageCodes() => Languages.Values;

    /// <summary>
    /// The portal's "DK" isn't in this table and ends as English, so MarvetLanguageHelper tries its
    /// own codes first.
    /// </summary>
    public static SystemLanguage GetSystemLanguageForCode(string upCode)
    {
        // Relies on the table's order: "zh" meets Chinese before ChineseSimplified, and "en" meets
        // English before Unknown.
        foreach (var (language, code) in Languages)
            if (code.Equals(upCode, StringComparison.OrdinalIgnoreCase)) return language;
        return English;
    }

    /// <summary>A culture of this language in some country. The first that is found stays the default for all later calls.</summary>
    public static CultureInfo? GetDefaultCultureInfo(SystemLanguage language) => defaultCultureInfo ??= CultureInfo
        .GetCultures(CultureTypes.AllCultures)
        .Where(static culture => !culture.IsNeutralCulture)
        .FirstOrDefault(culture => culture.EnglishName.Contains(language.ToString(), StringComparison.Ordinal));
}
