using System.Globalization;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>Sky and hills, as wide as the window. Others stand on them.</summary>
public sealed class Landscape : Element
{
    /// <summary>Where clouds are, as shares of width and height, and how large.</summary>
    private static readonly (float X, float Y, float Size)[] Sky =
        [(0.125f, 0.155f, 1.1f), (0.87f, 0.135f, 1.3f), (0.056f, 0.39f, 0.7f), (0.94f, 0.365f, 0.7f)];

    private static readonly (float X, float Y, float Radius)[] Puffs = [(-52, 8, 24), (-18, -8, 36), (26, -2, 30), (58, 10, 20)];

    public Landscape() => (CatchesPointer, Edges) = (true, default);

    public SKColor Air { get; set => Show(ref field, value); } = new(0xFF86CFF4);
    public SKColor Horizon { get; set => Show(ref field, value); } = new(0xFFF4FCE8);
    public SKColor Hills { get; set => Show(ref field, value); } = new(0xFFA5D77A);
    public SKColor Meadow { get; set => Show(ref field, value); } = new(0xFF5E9E3B);

    /// <summary>The light in the middle of the sky.</summary>
    public SKColor Light { get; set => Show(ref field, value); } = SKColors.White;

    public SKColor Clouds { get; set => Show(ref field, value); } = new(0xFFF7FCFF);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Fill(area, 0, Air, Horizon);
        canvas.Glow(new(area.MidX, area.Height * 0.28f), area.Width * 0.44f, Light.Fade(0.9f));
        foreach (var (x, y, size) in Sky)
            foreach (var (aside, down, radius) in Puffs)
                canvas.Disc(new(area.Width * x + aside * size, area.Height * y + down * size), radius * size, Clouds);
        PaintHill(canvas, area, 0.125f, 0.545f, 0.5f, Hills);
        PaintHill(canvas, area, 0.875f, 0.53f, 0.55f, Hills);
        PaintHill(canvas, area, 0.5f, 0.63f, 0.94f, Meadow);
    }

    /// <param name="canvas">What it is painted on.</param>
    /// <param name="area">The whole landscape.</param>
    /// <param name="x">Where its top is, as a share of the width.</param>
    /// <param name="top">And as a share of the height.</param>
    /// <param name="reach">How far it runs to each side, as a share of the width.</param>
    /// <param name="colour">At its foot; the top is lighter.</param>
    private static void PaintHill(SKCanvas canvas, SKRect area, float x, float top, float reach, SKColor colour)
    {
        var (middle, half, peak, foot) = (area.Width * x, area.Width * reach, area.Height * top, area.Height * 1.055f);
        var line = string.Create(
            CultureInfo.InvariantCulture, $"M{middle - half} {foot} Q{middle} {2 * peak - foot} {middle + half} {foot} Z");
        using var hill = SKPath.ParseSvgPathData(line);
        canvas.Save();
        canvas.ClipPath(hill, antialias: true);
        canvas.Fill(area with { Top = peak }, 0, colour.Mix(SKColors.White, 0.35f), colour);
        canvas.Restore();
    }
}
