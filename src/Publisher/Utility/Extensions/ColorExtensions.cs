using Halvorn.Engine.Text;
using SkiaSharp;

namespace Marvet.Extensions;

/// <summary>Colours with a part changed, and as texts.</summary>
public static class ColorExtensions
{
    /// <summary>Stronger above 1, greyer below; at 0 only the brightness is left. Channels aren't clamped, and alpha becomes 1.</summary>
    public static SKColorF ChangeSaturation(this SKColorF colour, float change)
    {
        var (red, green, blue) = (colour.Red, colour.Green, colour.Blue);
        var brightness = MathF.Sqrt(0.299f * red * red + 0.587f * green * green + 0.114f * blue * blue);
        return new SKColorF(Change(red), Change(green), Change(blue));

        float Change(float channel) => brightness + (channel - brightness) * change;
    }

    public static SKColorF SetR(this SKColorF colour, float val) => new(val, colour.Green, colour.Blue, colour.Alpha);
    public static SKColorF SetG(this SKColorF colour, float val) => new(colour.Red, val, colour.Blue, colour.Alpha);
    public static SKColorF SetB(this SKColorF colour, float val) => new(colour.Red, colour.Green, val, colour.Alpha);
    public static SKColorF SetA(this SKColorF colour, float val) => colour.WithAlpha(val);

    public static string Hex(this SKColorF colour) => Colours.Write(((SKColor)colour).WithAlpha(255));
    public static string HexRGBA(this SKColorF colour) => Colours.Write((SKColor)colour);
}
