/*
 * Translates between English language names and two-letter codes, and names the language of the
 * device. One fixed table, which pairs each name with its culture codes, is read in both
 * directions: by name for a code, and by the start of a culture for a name. The device's language
 * takes the second way only if the engine reports it as Unknown. Both directions end at English
 * when nothing matches.
 */
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;

namespace Marvet.Utility;

/// <summary>Languages by their English names.</summary>
public static class MarvetLanguageTool
{
    // A short code stands for the first language that has a culture beginning with it.
    private static readonly (string Name, string[] Cultures)[] Languages =
    [
        ("Afrikaans", ["af-za"]),
        ("Albanian", ["sq-al"]),
        ("Arabic", ["ar-dz", "ar-bh", "ar-eg", "ar-iq", "ar-jo", "ar-kw", "ar-lb", "ar-ly", "ar-ma", "ar-om", "ar-qa", "ar-sa", "ar-sy",
            "ar-tn", "ar-ae", "ar-ye"]),
        ("Armenian", ["hy-am"]),
        ("Azeri", ["cy-az-az", "lt-az-az"]),
        ("Basque", ["eu-es"]),
        ("Belarusian", ["be-by"]),
        ("Bulgarian", ["bg-bg"]),
        ("Catalan", ["ca-es"]),
        ("Chinese", ["zh-cn", "zh-hk", "zh-mo", "zh-sg", "zh-tw", "zh-chs", "zh-cht"]),
        ("Croatian", ["hr-hr"]),
        ("Czech", ["cs-cz"]),
        ("Danish", ["da-dk"]),
        ("Dhivehi", ["div-mv"]),
        ("Dutch", ["nl-be", "nl-nl"]),
        ("English", ["en-au", "en-bz", "en-ca", "en-cb", "en-ie", "en-jm", "en-nz", "en-ph", "en-za", "en-tt", "en-gb", "en-us", "en-zw"]),
        ("Estonian", ["et-ee"]),
        ("Faroese", ["fo-fo"]),
        ("Farsi", ["fa-ir"]),
        ("Finnish", ["fi-fi"]),
        ("French", ["fr-be", "fr-ca", "fr-fr", "fr-lu", "fr-mc", "fr-ch"]),
        ("Galician", ["gl-es"]),
        ("Georgian", ["ka-ge"]),
        ("German", ["de-at", "de-de", "de-li", "de-lu", "de-ch"]),
        ("Greek", ["el-gr"]),
        ("Gujarati", ["gu-in"]),
        ("Hebrew", ["he-il"]),
        ("Hindi", ["hi-in"]),
        ("Hungarian", ["hu-hu"]),
        ("Icelandic", ["is-is"]),
        ("Indonesian", ["id-id"]),
        ("Italian", ["it-it", "it-ch"]),
        ("Japanese", ["ja-jp"]),
        ("Kannada", ["kn-in"]),
        ("Kazakh", ["kk-kz"]),
        ("Korean", ["ko-kr"]),
        ("Kyrgyz", ["ky-kz"]),
        ("Latvian", ["lv-lv"]),
        ("Lithuanian", ["lt-lt"]),
        ("Macedonian", ["mk-mk"]),
        ("Malay", ["ms-bn", "ms-my"]),
        ("Marathi", ["mr-in"]),
        ("Mongolian", ["mn-mn"]),
        ("Norwegian", ["nb-no", "nn-no"]),
        ("Polish", ["pl-pl"]),
        ("Portuguese", ["pt-br", "pt-pt"]),
        ("Punjabi", ["pa-in"]),
        ("Romanian", ["ro-ro"]),
        ("Russian", ["ru-ru"]),
        ("Sanskrit", ["sa-in"]),
        ("Serbian", ["cy-sr-sp", "lt-sr-sp"]),
        ("Slovak", ["sk-sk"]),
        ("Slovenian", ["sl-si"]),
        ("Spanish", ["es-ar", "es-bo", "es-cl", "es-co", "es-cr", "es-do", "es-ec", "es-sv", "es-gt", "es-hn", "es-mx", "es-ni", "es-pa",
            "es-py", "es-pe", "es-pr", "es-es", "es-uy", "es-ve"]),
        ("Swahili", ["sw-ke"]),
        ("Swedish", ["sv-fi", "sv-se"]),
        ("Syriac", ["syr-sy"]),
        ("Tamil", ["ta-in"]),
        ("Tatar", ["tt-ru"]),
        ("Telugu", ["te-in"]),
        ("Thai", ["th-th"]),
        ("Turkish", ["tr-tr"]),
        ("Ukrainian", ["uk-ua"]),
        ("Urdu", ["ur-pk"]),
        ("Uzbek", ["cy-uz-uz", "lt-uz-uz"]),
        ("Vietnamese", ["vi-vn"]),
    ];

    /// <summary>
    /// Asks the device again at each access, as nothing is kept.
    /// </summary>
    public static string systemLanguage => GetSystemLanguage();

    /// <summary>The language of the device.</summary>
    public static string GetSystemLanguage()
    {
        var machine = World.Current.System<Machine>();
        // A language the engine knows is returned as the name of its enum member, without a look
        // at the table. For Unknown, the two-letter ISO code decides: "hi" meets "hi-in" and gives
        // Hindi.
        return machine.SystemLanguage is not SystemLanguage.Unknown and var known
            ? known.ToString()
            : GetLanguageByCode(machine.Language.TwoLetterISOLanguageName);
    }

    /// <summary>Two capital letters; those of English for a name that isn't known.</summary>
    public static string GetCodeByLanguage(string language)
    {
        // The code is cut from the first culture of the entry, so the order within an entry counts
        // too: "german" finds "de-at" and gives DE. An entry needs at least one culture of two
        // letters or more, or this throws.
        foreach (var (name, cultures) in Languages)
            if (name.Equals(language, StringComparison.OrdinalIgnoreCase)) return cultures[0][..2].ToUpperInvariant();
        // A null name ends here as well, since it equals no entry.
        return "EN";
    }

    /// <param name="code">Its first two letters count.</param>
    public static string GetLanguageByCode(string code)
    {
        // Cuts "pt-BR" to "pt". A shorter code is left as it is, because slicing it would throw.
        var start = code.Length > 2 ? code[..2] : code;
        // Only the beginning is compared, so "di", cut from "div-mv", still finds Dhivehi. The
        // region is gone by now: "zh-tw" and "zh-cn" both give Chinese.
        foreach (var (name, cultures) in Languages)
            if (cultures.Any(culture => culture.StartsWith(start, StringComparison.OrdinalIgnoreCase))) return name;
        // Keep this in step with the "EN" of GetCodeByLanguage, so that both directions fall back
        // to the same language.
        return "English";
    }
}
