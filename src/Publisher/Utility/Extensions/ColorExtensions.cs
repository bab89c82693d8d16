using Halvorn.Engine.Text;
using SkiaSharp;

namespace Marvet.Extensions;

/// <summary>Colours with a part changed, and as texts.</summary>
public static class ColorExtensions
{
    /// <summary>Stronger above 1, greyer below; 0 leaves the brightness alone. Channels may leave their range, and nothing stays transparent.</summary>
    public static SKColorF ChangeSaturation(this SKColorF colour, float change)
    {
        var brightness = MathF.Sqrt(0.299f * colour.Red * colour.Red + 0.587f * colour.Green * colour.Green + 0.114f * colour.Blue * colour.Blue);
        return new SKColorF(Change(colour.Red), Change(colour.Green), Change(colour.Blue));

        float Change(float channel) => brightness + (channel - brightness) * change;
    }

    public static SKColorF SetR(this SKColorF colour, float val) => new(val, colour.Green, colour.Blue, colour.Alpha);
    public static SKColorF SetG(this SKColorF colour, float val) => new(colour.Red, val, colour.Blue, colour.Alpha);
    public static SKColorF SetB(this SKColorF colour, float val) => new(colour.Red, colour.Green, val, colour.Alpha);
    public static SKColorF SetA(this SKColorF colour, float val) => colour.WithAlpha(val);

    public static string Hex(this SKColorF colour) => Colours.Write(((SKColor)colour).WithAlpha(255));
    public static string HexRGBA(this SKColorF colour) => Colours.Write((SKColor)colour);
}
