using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using SkiaSharp;

namespace Marvet.Services.ContextMenus.Ui;

/// <summary>Buttons in any colour.</summary>
public static class ButtonExtensions
{
    /// <summary>Its face is a paler shade above, its lip and rim are darker ones.</summary>
    public static void SetColor(this Button button, SKColor colour)
    {
        colour.ToHsv(out var hue, out var saturation, out var value);
        var lip = SKColor.FromHsv(hue, saturation, value * 0.7f);
        var rim = SKColor.FromHsv(hue, saturation, value * 0.5f);
        var top = SKColor.FromHsv(hue, saturation * 0.55f, MathF.Min(value * 1.25f, 100));
        button.Style = new Tone(top, colour, lip, rim, SKColors.White, rim);
    }
}
