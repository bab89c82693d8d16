using System.Collections.Concurrent;
using SkiaSharp;
using Svg.Skia;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>All icons by name: those of the game's folder, and pictures that are added while it runs.</summary>
public static class Icons
{
    /// <summary>Icons without colours of their own: white on colour, the colour of the text on cream.</summary>
    private static readonly HashSet<string> Signs = ["arrow-down", "arrow-left", "arrow-right", "arrow-up", "cancel", "close", "confirm", "menu", "minus", "move", "plus", "rotate", "sort"];

    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "content", "client", "icons");
    private static readonly ConcurrentDictionary<string, Sprite?> Known = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Names of all icons in the game's folder.</summary>
    public static IEnumerable<string> Names => Directory.GetFiles(Folder, "*.svg").Select(file => Path.GetFileNameWithoutExtension(file)).Order();

    public static Sprite? Find(string name) => Known.GetOrAdd(name, static name =>
    {
        var file = Path.Combine(Folder, name.ToLowerInvariant() + ".svg");
        return File.Exists(file) && new SKSvg().Load(file) is { } picture ? new Sprite(name, picture) : null;
    });

    /// <summary>From now on the name shows this picture.</summary>
    public static void Add(Sprite sprite) => Known[sprite.Name] = sprite;

    /// <summary>A sign takes the colour that it is given instead of its own.</summary>
    public static bool IsSign(string name) => Signs.Contains(name);

    internal static void Draw(SKCanvas canvas, string name, SKRect area) => canvas.Icon(name, area);
}
