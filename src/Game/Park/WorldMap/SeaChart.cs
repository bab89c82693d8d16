/*
 * Paints the background of the world map in layers, each over the one before: rim, water, waves,
 * the dashed way and the compass. Only the way depends on other elements: it is drawn through the
 * Island children, in the order in which they stand among the children. Everything else follows
 * from the given area and the constants.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Park.WorldMap;

/// <summary>The sea in which the parks lie, with the way of the balloon from one island to the next, and a compass.</summary>
public sealed class SeaChart : Element
{
    private const float Frame = 6, Corner = 20, CompassSize = 84;

    private static readonly SKColor Near = new(0xFF6CCBE0), Deep = new(0xFF2E8CBF), Crest = SKColors.White.Fade(0.28f);

    public SeaChart() => (CatchesPointer, Clips) = (true, true);

    protected override float ClipRadius => Corner;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Fill(area, Corner, Theme.Colours.Rim);
        // The inner radius is smaller by the frame, 20 - 6 = 14, so the rim keeps its width around
        // the corners.
        canvas.Fill(area.Inset(Frame), Corner - Frame, Near, Deep);
        PaintWaves(canvas, area.Inset(Frame * 3));
        PaintWay(canvas, area);
        // The long points reach 84 from the middle, which leaves 66 to the right edge and 46 to
        // the bottom.
        PaintCompass(canvas, new(area.Right - 150, area.Bottom - 130));
    }

    private static void PaintWaves(SKCanvas canvas, SKRect area)
    {
        using var paint = Stroke(Crest, 3);
        for (var row = 0; row * 46 < area.Height; row++)
            for (var column = 0; column * 148 < area.Width; column++)
            {
                // Each row is shifted by 53 more than the last, modulo the column distance, so the
                // waves don't stand in straight columns: rows 0 to 3 start at 0, 53, 106 and 11.
                var (x, y) = (area.Left + 24 + column * 148 + row * 53 % 148, area.Top + 18 + row * 46);
                // A wave is 36 wide, and one that would cross the right edge is left out. In an
                // area 300 wide, column 2 of row 0 starts at 24 + 296 = 320 and is skipped.
                if (x + 36 > area.Right) continue;
                using var builder = new SKPathBuilder();
                builder.MoveTo(x, y);
                builder.QuadTo(x + 9, y - 7, x + 18, y);
                builder.QuadTo(x + 27, y + 7, x + 36, y);
                using var wave = builder.Detach();
                canvas.DrawPath(wave, paint);
            }
    }

    /// <summary>It touches the islands in their order.</summary>
    private void PaintWay(SKCanvas canvas, SKRect area)
    {
        using var builder = new SKPathBuilder();
        SKPoint? last = null;
        foreach (var island in Children.OfType<Island>())
        {
            // Positions count from the middle of the area with y upwards, while the canvas has y
            // downwards, hence the minus.
            var place = new SKPoint(area.MidX + island.Position.X, area.MidY - island.Position.Y);
            if (last is { } from)
            {
                // The wind lets it drift to one side.
                var drift = new SKPoint((place.Y - from.Y) * 0.18f, (from.X - place.X) * 0.18f);
                // The drift is at right angles to the straight line and 0.18 of its length. From
                // (0, 0) to (100, 0) the control point is (50, -18), so the curve rises 9 at its
                // middle.
                builder.QuadTo((from.X + place.X) / 2 + drift.X, (from.Y + place.Y) / 2 + drift.Y, place.X, place.Y);
            }
            else builder.MoveTo(place);
            last = place;
        }
        using var way = builder.Detach();
        using var paint = Stroke(SKColors.White.Fade(0.85f), 5);
        // The round caps add 2.5 at each end of a dash, so with a width of 5 the way shows dots 7
        // long with gaps of 9.
        using var dashes = SKPathEffect.CreateDash([2, 14], 0);
        paint.PathEffect = dashes;
        canvas.DrawPath(way, paint);
    }

    private static void PaintCompass(SKCanvas canvas, SKPoint middle)
    {
        canvas.Disc(middle, CompassSize * 0.78f, SKColors.White.Fade(0.16f));
        for (var point = 0; point < 16; point++)
        {
            // The four main points are the longest, and each has a light and a dark side.
            var direction = point / 2;
            var length = direction % 2 == 0 ? CompassSize : CompassSize * 0.55f;
            // Angles run clockwise from straight up, 45 degrees for each direction. Point 5
            // belongs to direction 2: its tip is at 90 degrees, to the right, and its side at 1.5
            // * 45 = 67.5 degrees.
            var (tip, side) = (direction * MathF.PI / 4, (direction + (point % 2 == 0 ? 0.5f : -0.5f)) * MathF.PI / 4);
            using var builder = new SKPathBuilder();
            builder.MoveTo(middle);
            builder.LineTo(middle.X + MathF.Sin(tip) * length, middle.Y - MathF.Cos(tip) * length);
            builder.LineTo(middle.X + MathF.Sin(side) * CompassSize * 0.22f, middle.Y - MathF.Cos(side) * CompassSize * 0.22f);
            builder.Close();
            using var half = builder.Detach();
            using var paint = new SKPaint { IsAntialias = true, Color = (point % 2 == 0 ? Theme.Colours.Cream : Theme.Colours.Line).Fade(0.9f) };
            canvas.DrawPath(half, paint);
        }
    }

    /// <summary>
    /// The caller owns the paint and has to dispose of it.
    /// </summary>
    private static SKPaint Stroke(SKColor colour, float width) => new()
    {
        IsAntialias = true, Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round,
    };
}
