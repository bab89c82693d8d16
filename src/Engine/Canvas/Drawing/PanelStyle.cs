using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>What a plate looks like that other things lie on.</summary>
/// <param name="Flat">Only this colour, without a rim.</param>
public sealed record PanelStyle(Tone Tone, float Radius, float Rim = Theme.Lines.Medium, Shadow? Shadow = null, SKColor? Flat = null)
{
    public static PanelStyle Plain(SKColor colour, float radius = 0) => new(Theme.Tones.Plate, radius, Flat: colour);
}
