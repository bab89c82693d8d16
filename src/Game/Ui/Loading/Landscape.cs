using System.Globalization;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>Sky and hills, as wide as the window. Others stand on them.</summary>
public sealed class Landscape : Element
{
    public Landscape() => (CatchesPointer, Edges) = (true, default);

    public SKColor Sky { get; set => Show(ref field, value); } = new(0xFF86CFF4);
    public SKColor Horizon { get; set => Show(ref field, value); } = new(0xFFF4FCE8);
    public SKColor FarHills { get; set => Show(ref field, value); } = new(0xFFA5D77A);
    public SKColor Meadow { get; set => Show(ref field, value); } = new(0xFF5E9E3B);

    /// <summary>A light in the middle of the sky.</summary>
    public SKColor Sun { get; set => Show(ref field, value); } = SKColors.White;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Fill(area, 0, Sky, Horizon);
        canvas.Glow(new(area.MidX, area.Height * 0.28f), area.Width * 0.44f, Sun.Fade(0.9f));
        PaintHill(canvas, area, 0.12f, 0.54f, 0.5f, FarHills);
        PaintHill(canvas, area, 0.88f, 0.53f, 0.55f, FarHills);
        PaintHill(canvas, area, 0.5f, 0.63f, 0.95f, Meadow);
    }

    /// <param name="x">Where its top is, as a share of the width.</param>
    /// <param name="top">And as a share of the height.</param>
    /// <param name="reach">How far it runs to each side, as a share of the width.</param>
    private static void PaintHill(SKCanvas canvas, SKRect area, float x, float top, float reach, SKColor colour)
    {
        var (middle, half, peak, foot) = (area.Width * x, area.Width * reach, area.Height * top, area.Height * 1.05f);
        var line = string.Create(CultureInfo.InvariantCulture, $"M{middle - half} {foot} Q{middle} {2 * peak - foot} {middle + half} {foot} Z");
        using var hill = SKPath.ParseSvgPathData(line);
        canvas.Save();
        canvas.ClipPath(hill, antialias: true);
        canvas.Fill(area with { Top = peak }, 0, colour.Mix(SKColors.White, 0.3f), colour);
        canvas.Restore();
    }
}
