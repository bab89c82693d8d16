using System.Globalization;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using System.Text;
using Halvorn.Engine.Scene;
using static SDL.SDL3;

namespace Halvorn.Engine.Device;

/// <summary>The machine that the game runs on, and what its player prefers.</summary>
public sealed class Machine
{
    /// <summary>The codes of <see cref="Device.SystemLanguage"/>, in its order.</summary>
    private static readonly string[] Languages =
    [
        "af", "ar", "eu", "be", "bg", "ca", "zh", "cs", "da", "nl", "en", "et", "fo", "fi", "fr", "de", "el", "he", "hu", "is", "id", "it",
        "ja", "ko", "lv", "lt", "no", "pl", "pt", "ro", "ru", "hr", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi",
    ];

    /// <summary>Random, but the same at every start as long as the player's data folder stays. It opens the player's account.</summary>
    public string Id => field ??= ReadId();

    /// <summary>Windows, macOS or Linux.</summary>
    public string Platform { get; } = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    /// <summary>Name and version of the operating system.</summary>
    public string System => RuntimeInformation.OSDescription;

    public string Model { get; } = ReadModel();

    public bool HasTouchScreen
    {
        get
        {
            using var screens = SDL_GetTouchDevices();
            return screens is { Count: > 0 };
        }
    }

    /// <summary>In megabytes.</summary>
    public int Memory => SDL_GetSystemRAM();

    /// <summary>The language that the player has chosen for this machine, with its country if that is known.</summary>
    public CultureInfo Language { get; set; } = ReadLanguage();

    /// <summary>The same language without its country.</summary>
    public SystemLanguage SystemLanguage => Language.TwoLetterISOLanguageName switch
    {
        "zh" when Language.Name is "zh-TW" or "zh-HK" or "zh-MO" || Language.Name.StartsWith("zh-Hant", StringComparison.Ordinal) =>
            SystemLanguage.ChineseTraditional,
        "zh" => SystemLanguage.ChineseSimplified,
        "nb" or "nn" => SystemLanguage.Norwegian,
        "sr" or "bs" => SystemLanguage.SerboCroatian,
        "hi" => SystemLanguage.Hindi,
        var code when Array.IndexOf(Languages, code) is >= 0 and var number => (SystemLanguage)number,
        _ => SystemLanguage.Unknown,
    };

    /// <summary>The country that the machine is set to, in the three letters of ISO 3166. Some machines are set to none.</summary>
    public string Region { get; set; } = RegionInfo.CurrentRegion.ThreeLetterISORegionName;

    /// <summary>There is a way out of this machine, though nobody knows how far it leads.</summary>
    public bool Online => NetworkInterface.GetIsNetworkAvailable();

    private static string ReadId()
    {
        var file = Path.Combine(World.Current.System<Folders>().Data, "device");
        if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } known) return known;
        var id = Guid.NewGuid().ToString("N");
        SafeFile.Write(file, Encoding.UTF8.GetBytes(id), secret: true);
        return id;
    }

    private static string ReadModel()
    {
        const string file = "/sys/devices/virtual/dmi/id/product_name";
        try
        {
            if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } name) return name;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
        return $"{RuntimeInformation.OSArchitecture} computer";
    }

    private static unsafe CultureInfo ReadLanguage()
    {
        using var preferred = SDL_GetPreferredLocales();
        for (var i = 0; i < (preferred?.Count ?? 0); i++)
        {
            var (language, country) = (PtrToStringUTF8(preferred![i].language), PtrToStringUTF8(preferred[i].country));
            try { return CultureInfo.GetCultureInfo(string.IsNullOrEmpty(country) ? language! : $"{language}-{country}"); }
            catch (CultureNotFoundException) { }
        }
        return CultureInfo.CurrentUICulture is { Name.Length: > 0 } culture ? culture : CultureInfo.GetCultureInfo("en");
    }
}
