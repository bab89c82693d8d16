using System.Text;

namespace Halvorn.Engine.Assets;

/// <summary>
/// The files that come with the game. They are asked for by their path below the content folder, with "/" and without the ending, as in
/// "windows/SettingsWindow".
/// </summary>
public static class BuiltIn
{
    private static readonly string Root = Path.Combine(AppContext.BaseDirectory, "content", "client");

    /// <summary>Where they lie, by their paths. To look for each in its folder would take long, and could lead out of it.</summary>
    private static readonly Lazy<Dictionary<string, string>> Files = new(FindAll);

    /// <summary>None if there is no such file.</summary>
    public static byte[]? Bytes(string path) => Find(path) is { } file ? File.ReadAllBytes(file) : null;

    /// <summary>For files that nobody needs as a whole.</summary>
    public static Stream? Open(string path) => Find(path) is { } file ? File.OpenRead(file) : null;

    public static string? Text(string path) => Find(path) is { } file ? File.ReadAllText(file, Encoding.UTF8) : null;

    public static bool Has(string path) => Find(path) is not null;

    /// <summary>The paths of all files in a folder and below it, in their order.</summary>
    public static IEnumerable<string> In(string folder) =>
        Files.Value.Keys.Where(path => path.StartsWith($"{folder}/", StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    /// <summary>Another one as soon as one of the files in a folder, or below it, is another.</summary>
    public static string Version(string folder) => BundleDigest.Of(In(folder).Select(static file => (file, Bytes(file)!)));

    private static string? Find(string path) => Files.Value.GetValueOrDefault(path);

    private static Dictionary<string, string> FindAll()
    {
        if (!Directory.Exists(Root)) return [];
        return Directory.EnumerateFiles(Root, "*", SearchOption.AllDirectories)
            .GroupBy(static file => Path.ChangeExtension(Path.GetRelativePath(Root, file), null).Replace(Path.DirectorySeparatorChar, '/'))
            .ToDictionary(static path => path.Key, static path => path.Min(StringComparer.Ordinal)!);
    }
}
