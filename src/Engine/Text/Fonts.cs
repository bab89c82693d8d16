using System.Reflection;
using SkiaSharp;

namespace Halvorn.Engine.Text;

/// <summary>The font of the interface in its weights, taken out of the resource of the package that carries it.</summary>
public static class Fonts
{
    private static readonly Dictionary<string, Font> Weights = Read();

    public static Font Medium => Weights["Medium"];
    public static Font SemiBold => Weights["SemiBold"];
    public static Font Bold => Weights["Bold"];

    private static unsafe Dictionary<string, Font> Read()
    {
        const string prefix = "Inter-";
        using var library = typeof(Fonts).Assembly.GetManifestResourceStream("Inter")!;
        var bytes = new byte[library.Length];
        library.ReadExactly(bytes);
        var resource = (UnmanagedMemoryStream)Assembly.Load(bytes).GetManifestResourceStream("!AvaloniaResources")!;
        using var reader = new BinaryReader(resource);

        // An index of names and places comes first, then the files.
        var filesStart = reader.ReadInt32() + sizeof(int);
        reader.ReadInt32();
        var entries = new (string Name, int Start, int Length)[reader.ReadInt32()];
        for (var i = 0; i < entries.Length; i++)
            entries[i] = (Path.GetFileNameWithoutExtension(reader.ReadString()), reader.ReadInt32(), reader.ReadInt32());

        var fonts = entries.Where(entry => entry.Name.StartsWith(prefix, StringComparison.Ordinal));
        return fonts.ToDictionary(entry => entry.Name[prefix.Length..], entry =>
        {
            resource.Position = filesStart + entry.Start;
            // The package stays in memory, and the font in it.
            return new Font(SKTypeface.FromData(SKData.Create((nint)resource.PositionPointer, entry.Length)));
        });
    }
}
