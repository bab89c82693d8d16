using System.Text;

namespace Halvorn.Engine.Assets;

/// <summary>
/// The files that come with the game. They are asked for by their path below the content folder, with "/" and without the ending, as in
/// "windows/SettingsWindow".
/// </summary>
public static class BuiltIn
{
    private static readonly string Root = Path.Combine(AppContext.BaseDirectory, "content", "client");

    /// <summary>None if there is no such file.</summary>
    public static byte[]? Bytes(string path) => Find(path) is { } file ? File.ReadAllBytes(file) : null;

    /// <summary>For files that nobody needs as a whole.</summary>
    public static Stream? Open(string path) => Find(path) is { } file ? File.OpenRead(file) : null;

    public static string? Text(string path) => Find(path) is { } file ? File.ReadAllText(file, Encoding.UTF8) : null;

    public static bool Has(string path) => Find(path) is not null;

    /// <summary>The paths of all files in a folder and below it, in their order.</summary>
    public static IEnumerable<string> In(string folder)
    {
        var start = Path.Combine(Root, folder);
        if (!Inside(start) || !Directory.Exists(start)) return [];
        return Directory.EnumerateFiles(start, "*", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(Root, file), null).Replace(Path.DirectorySeparatorChar, '/'))
            .Order(StringComparer.Ordinal);
    }

    /// <summary>Another one as soon as one of the files in a folder, or below it, is another.</summary>
    public static string Version(string folder) => BundleDigest.Of(In(folder).Select(static file => (file, Bytes(file)!)));

    private static string? Find(string path)
    {
        var whole = Path.Combine(Root, path);
        if (!Inside(whole) || !Directory.Exists(Path.GetDirectoryName(whole))) return null;
        if (File.Exists(whole)) return whole;
        return Directory.EnumerateFiles(Path.GetDirectoryName(whole)!, $"{Path.GetFileName(whole)}.*").Order(StringComparer.Ordinal).FirstOrDefault();
    }

    /// <summary>Paths may come from outside, and lead nowhere else.</summary>
    private static bool Inside(string path) =>
        Path.GetRelativePath(Root, path) is var way && !way.StartsWith("..", StringComparison.Ordinal) && !Path.IsPathRooted(way);
}
