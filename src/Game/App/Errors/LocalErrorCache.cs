using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Errors;

/// <summary>Keeps reports that can't be sent yet. The oldest give way to new ones.</summary>
internal static class LocalErrorCache
{
    public const string Key = "local_error_cache";

    private const int LongestText = 20_000;

    public static string Text => Store.Text(Key);

    private static Preferences Store => World.Current.System<Preferences>();

    public static void Add(string log)
    {
        var text = $"{Text}{(Text == "" ? "" : "\n")}[{World.Current.Clock.UtcNow:G}] {log}";
        Store.Set(Key, text[Math.Max(0, text.Length - LongestText)..]);
    }

    /// <summary>Takes out what has been sent.</summary>
    public static void Remove(string sent)
    {
        if (Text.StartsWith(sent, StringComparison.Ordinal)) Store.Set(Key, Text[sent.Length..].TrimStart('\n'));
    }
}
