using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.Versioning;
using System.Security;
using System.Text.RegularExpressions;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Microsoft.Win32;
using SkiaSharp;

namespace Halvorn.Fennic.Desktop;

/// <summary>
/// Tells the system that links such as "fennic://recruit_friend/ID" open in this game, whichever program the player finds them in. On Linux,
/// some desktops know the game's name and icon from here only.
/// </summary>
internal static partial class LinkScheme
{
    private const string Scheme = "fennic", Entry = "fennic.desktop";

    /// <summary>What starts the game anew: itself, or the runtime with the game's own file.</summary>
    private static IEnumerable<string> Command => Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet"
        ? [Environment.ProcessPath!, Path.ChangeExtension(Path.Combine(AppContext.BaseDirectory, "Fennic"), "dll")]
        : [Environment.ProcessPath!];

    /// <summary>Where it can't be done, the game does without.</summary>
    public static void Register()
    {
        try
        {
            if (OperatingSystem.IsLinux()) AddDesktopEntry();
            else if (OperatingSystem.IsWindows()) AddToRegistry();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or SecurityException or Win32Exception)
        {
            Log.Info($"Links don't open the game: {error.Message}");
        }
    }

    private static void AddDesktopEntry()
    {
        var shared = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        var (file, icon) = (Path.Combine(shared, "applications", Entry), Path.Combine(shared, "icons", $"{Scheme}.png"));
        var text = $"""
            [Desktop Entry]
            Type=Application
            Name=Fennic
            Icon={icon}
            Exec={string.Join(' ', Command.Select(static part => $"\"{Special().Replace(part, @"\\$0").Replace("%", "%%")}\""))} %u
            MimeType=x-scheme-handler/{Scheme};
            NoDisplay=true

            """;
        if (!File.Exists(file) || File.ReadAllText(file) != text)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
            using var choice = Process.Start("xdg-mime", ["default", Entry, $"x-scheme-handler/{Scheme}"]);
        }
        // Last: links open the game also where it may leave no picture.
        if (File.Exists(icon)) return;
        using var picture = IconBook.Find("fennec")!.ToImage();
        using var saved = picture.Encode(SKEncodedImageFormat.Png, 100);
        SafeFile.Write(icon, saved.AsSpan());
    }

    [SupportedOSPlatform("windows")]
    private static void AddToRegistry()
    {
        using var scheme = Registry.CurrentUser.CreateSubKey($@"Software\Classes\{Scheme}");
        scheme.SetValue("", "URL:Fennic");
        scheme.SetValue("URL Protocol", "");
        using var open = scheme.CreateSubKey(@"shell\open\command");
        open.SetValue("", $"{string.Join(' ', Command.Select(static part => $"\"{part}\""))} \"%1\"");
    }

    /// <summary>What a desktop entry reads as more than a letter.</summary>
    [GeneratedRegex("[\"`$]")]
    private static partial Regex Special();
}
