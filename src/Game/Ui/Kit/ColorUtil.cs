using SkiaSharp;

namespace Halvorn.Fennic.Ui.Kit;

/// <summary>Colours by hue, saturation and value, in numbers that may go beyond white.</summary>
public static class ColorUtil
{
    /// <summary>From parts between 0 and 255.</summary>
    public static SKColorF NormalizedColor(float r, float g, float b, float a) => new(r / 255, g / 255, b / 255, a / 255);

    /// <summary>The hue is in degrees; the others reach from 0 to 1.</summary>
    public static SKColorF ColorFromHSV(float h, float s, float v, float a = 1)
    {
        if (s == 0) return new(v, v, v, a);
        var sector = (int)(h / 60);
        var within = h / 60 - sector;
        var (low, falling, rising) = (v * (1 - s), v * (1 - s * within), v * (1 - s * (1 - within)));
        return (sector % 6) switch
        {
            0 => new(v, rising, low, a),
            1 => new(falling, v, low, a),
            2 => new(low, v, rising, a),
            3 => new(low, falling, v, a),
            4 => new(rising, low, v, a),
            _ => new(v, low, falling, a),
        };
    }

    /// <summary>Grey has the hue -1.</summary>
    public static void ColorToHSV(SKColorF color, out float h, out float s, out float v)
    {
        var (red, green, blue) = (color.Red, color.Green, color.Blue);
        v = Math.Max(red, Math.Max(green, blue));
        var spread = v - Math.Min(red, Math.Min(green, blue));
        (h, s) = (-1, 0);
        if (v <= 0 || spread < v * 1e-6f) return;
        s = spread / v;
        h = 60 * (v == red ? (green - blue) / spread : v == green ? 2 + (blue - red) / spread : 4 + (red - green) / spread);
        if (h < 0) h += 360;
    }

    /// <summary>An opaque colour whose value is so much higher.</summary>
    public static SKColorF ChangeColorBrightness(SKColorF color, float correctionFactor)
    {
        ColorToHSV(color, out var h, out var s, out var v);
        return ColorFromHSV(h, s, v + correctionFactor);
    }
}
