using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.Versioning;
using System.Security;
using System.Text.RegularExpressions;
using Halvorn.Engine.Logging;
using Microsoft.Win32;

namespace Halvorn.Fennic.Desktop;

/// <summary>Tells the system that links such as "fennic://recruit_friend/ID" open in this game, whichever program the player finds them in.</summary>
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
        var file = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "applications", Entry);
        var text = $"""
            [Desktop Entry]
            Type=Application
            Name=Fennic
            Exec={string.Join(' ', Command.Select(static part => $"\"{Special().Replace(part, @"\\$0").Replace("%", "%%")}\""))} %u
            MimeType=x-scheme-handler/{Scheme};
            NoDisplay=true

            """;
        if (File.Exists(file) && File.ReadAllText(file) == text) return;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        using var choice = Process.Start("xdg-mime", ["default", Entry, $"x-scheme-handler/{Scheme}"]);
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
