using System.Collections.Concurrent;
using System.Xml;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using SkiaSharp;
using Svg.Skia;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>All icons by name: those of the game's folder, pictures out of another one, and those that are added while it runs.</summary>
public static class IconBook
{
    private const string Folder = "icons", Pictures = "pictures";

    /// <summary>Icons without colours of their own: white on colour, the colour of the text on cream.</summary>
    private static readonly HashSet<string> Signs =
    [
        "arrow-down", "arrow-left", "arrow-right", "arrow-up", "cancel", "close", "confirm", "menu", "minus", "move", "plus", "rotate",
        "sort",
    ];

    private static readonly ConcurrentDictionary<string, Sprite?> Known = new(StringComparer.OrdinalIgnoreCase);
    private static readonly ConcurrentDictionary<string, Sprite> Added = new(StringComparer.OrdinalIgnoreCase);

    public static Sprite? Find(string name) => Added.GetValueOrDefault(name) ?? Known.GetOrAdd(name, static name =>
        BuiltIn.Open($"{Folder}/{name.ToLowerInvariant()}") is { } drawing ? Read(name, drawing)
        : BuiltIn.Bytes($"{Pictures}/{name.ToLowerInvariant()}") is { } file ? Sprite.Read(name, file, decode: false)
        : null);

    /// <summary>Reads all drawings, so that no window waits for those that it is the first to show.</summary>
    public static void ReadAhead() => Chores.Run(static () =>
    {
        foreach (var file in BuiltIn.In(Folder)) Find(file[(Folder.Length + 1)..]);
    });

    /// <summary>From now on the name shows this picture.</summary>
    public static void Add(Sprite sprite) => Added[sprite.Name] = sprite;

    /// <summary>All names show again what lies in the folders.</summary>
    public static void ForgetAdded() => Added.Clear();

    /// <summary>A sign takes the colour that it is given instead of its own.</summary>
    public static bool IsSign(string name) => Signs.Contains(name);

    /// <summary>A damaged drawing counts as missing.</summary>
    private static Sprite? Read(string name, Stream drawing)
    {
        using var file = drawing;
        try { return new SKSvg().Load(file) is { } picture ? new Sprite(name, picture) : null; }
        catch (XmlException error)
        {
            Log.Warning($"{Folder}/{name}({error.LineNumber}): {error.Message}");
            return null;
        }
    }

    internal static void Draw(SKCanvas canvas, string name, SKRect area) => canvas.Icon(name, area);
}
