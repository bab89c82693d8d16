using System.Globalization;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>The colours of the park. Everything takes its paint from here, so that everything goes together.</summary>
public static class Palette
{
    // Wood, stone, walls, metal
    public static readonly Paint Oak = 0xB67C48, Walnut = 0x80502F, Driftwood = 0xD2AE7E, Straw = 0xE6C274;
    public static readonly Paint Stone = 0xBDB3A4, Slate = 0x8C8B92, SunStone = 0xCDA87C, Plaster = 0xFFF0D2, Brick = 0xC9735A;
    public static readonly Paint Iron = 0x4B4A57, Steel = 0xB9C4CE, Gold = 0xF6C445;

    // The colours of awnings, clothes and flowers
    public static readonly Paint Coral = 0xF26B55, Sun = 0xFFD061, Mint = 0x66C6A5, Sky = 0x5FB4E5, Berry = 0xD2527F, Plum = 0x8A62B5,
        Cream = 0xFFF6E3, Leaf = 0x7DBB42;

    // Foliage
    public static readonly Paint Oakleaf = 0x6DB03A, Birchleaf = 0xA9CB47, Fir = 0x3F8F5A, Palmleaf = 0x58AD4B, Acacia = 0x9DB346,
        Blossom = 0xF9A9C0, Hedge = 0x4F9C40;

    // Coats
    public static readonly Paint Lion = 0xF3BE6A, Mane = 0xA5552A, Elephant = 0x9FACBF, Bear = 0x9A6238, Sand = 0xE3B673,
        Giraffe = 0xFFDF90, Flamingo = 0xFF8FA3, Ink = 0x2C2A38, Snow = 0xFDF9F0, Rose = 0xF4A3A0, Turtle = 0x8CC152, Shell = 0xA9713C;

    public static readonly Paint Beak = 0xF79A2E, Nose = 0x40303A, Soil = 0x8B5E3C;
    public static readonly Paint Water = 0x5CC4DA, Spray = 0xE4FAFF, Ice = 0xC4E6F2;
    public static readonly Paint[] Skins = [0xFFD9B8, 0xF0B98D, 0xC98A5E, 0xA56B48];

    private static readonly Dictionary<string, Paint> Named = typeof(Palette).GetFields()
        .Where(field => field.FieldType == typeof(Paint)).ToDictionary(field => field.Name, field => (Paint)field.GetValue(null)!);

    /// <summary>A paint as model files write it: by its name here, or as RRGGBB.</summary>
    public static Paint? Read(string text) =>
        Named.TryGetValue(text, out var named) ? named
        : text.Length == 6 && int.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var rgb) ? rgb : null;
}
