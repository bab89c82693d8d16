/*
 * Turns colours into text and back, with a table of names as its only state. Read gives null for
 * what it can't understand, and it can take in again whatever Write has put out.
 */
using System.Reflection;
using SkiaSharp;

namespace Halvorn.Engine.Text;

/// <summary>Colours as texts and files write them: #RGB, #RGBA, #RRGGBB, #RRGGBBAA or a common name.</summary>
public static class Colours
{
    /// <summary>
    /// Gathered once by reflection from Skia's constants. Case doesn't matter, so "red" finds Red.
    /// </summary>
    private static readonly Dictionary<string, SKColor> Names = typeof(SKColors).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Where(field => field.FieldType == typeof(SKColor))
        .ToDictionary(field => field.Name, field => (SKColor)field.GetValue(null)!, StringComparer.OrdinalIgnoreCase);

    public static SKColor? Read(ReadOnlySpan<char> text)
    {
        if (text is not ['#', .. var digits])
            return Names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out var named) ? named : null;
        if (!uint.TryParse(digits, System.Globalization.NumberStyles.AllowHexSpecifier, null, out var value)) return null;
        // Times 17 doubles a digit: 8 becomes 0x88, as in #F80, which is 255, 136, 0. SKColor
        // wants alpha on top, so #11223380 turns into 0x80112233.
        return digits.Length switch
        {
            3 => new SKColor((byte)((value >> 8 & 15) * 17), (byte)((value >> 4 & 15) * 17), (byte)((value & 15) * 17)),
            4 => new SKColor(
                (byte)((value >> 12 & 15) * 17), (byte)((value >> 8 & 15) * 17), (byte)((value >> 4 & 15) * 17), (byte)((value & 15) * 17)),
            6 => new SKColor(0xFF000000 | value),
            8 => new SKColor(value >> 8 | value << 24),
            _ => null,
        };
    }

    /// <summary>As #RRGGBB, and with the transparency behind it if there is any.</summary>
    public static string Write(SKColor colour)
    {
        var solid = $"#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}";
        return colour.Alpha == 255 ? solid : $"{solid}{colour.Alpha:X2}";
    }
}
