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
    /// <summary>Random, but the same at every start as long as the player's data folder stays. It opens the player's account.</summary>
    public string Id => field ??= ReadId();

    /// <summary>Windows, macOS or Linux.</summary>
    public string Platform { get; } = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    /// <summary>Name and version of the operating system.</summary>
    public string System => RuntimeInformation.OSDescription;

    public string Model { get; } = ReadModel();

    /// <summary>In megabytes.</summary>
    public int Memory => SDL_GetSystemRAM();

    /// <summary>The language that the player has chosen for this machine, with its country if that is known.</summary>
    public CultureInfo Language { get; set; } = ReadLanguage();

    /// <summary>There is a way out of this machine, though nobody knows how far it leads.</summary>
    public bool Online => NetworkInterface.GetIsNetworkAvailable();

    private static string ReadId()
    {
        var file = Path.Combine(World.Current.System<Folders>().Data, "device");
        if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } known) return known;
        var id = Guid.NewGuid().ToString("N");
        SafeFile.Write(file, Encoding.UTF8.GetBytes(id));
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
