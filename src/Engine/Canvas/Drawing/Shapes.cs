/*
 * Paints the basic shapes of the interface straight onto a canvas and builds panels and buttons
 * out of them. Plate and Key lay their parts on top of each other, from the shadow up to the
 * shine, so later calls cover earlier ones and their order matters. Rims are mostly not strokes: a
 * larger shape is filled first, and a smaller one over it leaves its edge showing. Blurred shadows
 * come from Shades, which keeps its pictures, while paints and shaders live for one call.
 */
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>The few shapes that the whole interface is made of.</summary>
public static class Shapes
{
    extension(SKCanvas canvas)
    {
        public void Fill(SKRect area, float radius, SKColor colour)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = colour };
            canvas.DrawRoundRect(area, radius, radius, paint);
        }

        public void Fill(SKRect area, float radius, SKColor top, SKColor bottom)
        {
            using var shader = SKShader.CreateLinearGradient(new(0, area.Top), new(0, area.Bottom), [top, bottom], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            canvas.DrawRoundRect(area, radius, radius, paint);
        }

        /// <summary>An outline that lies wholly inside the area.</summary>
        public void Outline(SKRect area, float radius, SKColor colour, float width = Theme.Lines.Thin)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width };
            // A stroke lies half on each side of its path. So the path moves in by half the width,
            // and the radius shrinks by as much: width 2 and radius 16 give a path 1 further in
            // with radius 15.
            canvas.DrawRoundRect(area.Inset(width / 2), MathF.Max(0, radius - width / 2), MathF.Max(0, radius - width / 2), paint);
        }

        public void Disc(SKPoint centre, float radius, SKColor colour)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = colour };
            canvas.DrawCircle(centre, radius, paint);
        }

        public void Arc(SKPoint centre, float radius, float width, float from, float sweep, SKColor colour)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width };
            paint.StrokeCap = SKStrokeCap.Round;
            // Angles are degrees, clockwise from the right. The line reaches half its width beyond
            // the radius, and the round caps add as much at both ends of the sweep.
            canvas.DrawArc(Areas.Around(centre, radius * 2, radius * 2), from, sweep, false, paint);
        }

        public void Cast(SKRect area, float radius, Shadow shadow) =>
            Shades.Draw(canvas, area.Moved(0, shadow.Drop), radius, shadow.Blur, shadow.Colour);

        public void Glow(SKPoint centre, float radius, SKColor colour)
        {
            using var shader = SKShader.CreateRadialGradient(centre, radius, [colour, colour.WithAlpha(0)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            canvas.DrawCircle(centre, radius, paint);
        }

        /// <summary>The soft shadow under feet.</summary>
        public void Ground(SKPoint feet, float width)
        {
            canvas.Save();
            // Squashes the round glow about the feet, which stay where they are: width 100 gives
            // an ellipse 100 wide and 22 high. Without the Restore, later drawing would be
            // squashed too.
            canvas.Scale(1, 0.22f, feet.X, feet.Y);
            canvas.Glow(feet, width / 2, Theme.Colours.Ink.Fade(0.4f));
            canvas.Restore();
        }

        /// <summary>A closed shape given as SVG path data on a field of 100 x 100, stretched over the area.</summary>
        public void Shape(string path, SKRect area, SKColor fill, SKColor? rim = null, float rimWidth = Theme.Lines.Medium)
        {
            using var shape = SKPath.ParseSvgPathData(path);
            // The path is scaled before it is stroked, so the rim is equally thick all round even
            // if the area isn't square.
            shape.Transform(SKMatrix.CreateScaleTranslation(area.Width / 100, area.Height / 100, area.Left, area.Top));
            using var paint = new SKPaint { IsAntialias = true, Color = fill, StrokeJoin = SKStrokeJoin.Round };
            if (rim is { } colour)
            {
                (paint.Color, paint.Style, paint.StrokeWidth) = (colour, SKPaintStyle.StrokeAndFill, rimWidth * 2);
                // Half of the doubled stroke falls inside and is covered by the fill below. What
                // stays visible is rimWidth, wholly outside the shape, so it can reach beyond the
                // area.
                canvas.DrawPath(shape, paint);
                (paint.Color, paint.Style) = (fill, SKPaintStyle.Fill);
            }
            canvas.DrawPath(shape, paint);
        }

        /// <summary>A flat raised piece: panel, card, plate.</summary>
        public void Plate(SKRect area, float radius, Tone tone, float rim = Theme.Lines.Medium, Shadow? shadow = null)
        {
            if (shadow is not null) canvas.Cast(area, radius, shadow);
            canvas.Fill(area, radius, tone.Rim);
            // The radius shrinks with the inset, which keeps the rim even around the corners:
            // radius 24 and rim 3 give 21.
            canvas.Fill(area.Inset(rim), radius - rim, tone.Top, tone.Bottom);
            canvas.Outline(area.Inset(rim), radius - rim, SKColors.White.Fade(0.45f), 1.5f);
        }

        /// <summary>A piece that invites pressing: it stands on a lip and sinks into it.</summary>
        public void Key(SKRect area, float radius, Tone tone, State state)
        {
            const float rim = Theme.Lines.Medium;
            var coloured = tone.In(state);
            // With a lip of 4, a pressed key sinks by 3 and keeps a lip of 1. Its face moves down
            // without changing height: at height 48 it is 48 - 6 - 4 = 38 high before, and 48 - 6
            // - 3 - 1 = 38 pressed.
            var sunk = state == State.Pressed ? Theme.Lines.Lip - 1 : 0;
            var lip = state == State.Disabled ? 2 : Theme.Lines.Lip - sunk;

            canvas.Cast(area, radius, Theme.Shadows.Button);
            canvas.Fill(area with { Top = area.Top + sunk }, radius, coloured.Rim);
            var body = new SKRect(area.Left + rim, area.Top + rim + sunk, area.Right - rim, area.Bottom - rim);
            canvas.Fill(body, radius - rim, coloured.Lip);
            var face = body with { Bottom = body.Bottom - lip };
            // The face is lower than the body by the lip, so a radius that suits the body can be
            // too large here: height 48 and radius 24 give 21 for the body, but 19 for the face.
            canvas.Fill(face, MathF.Min(radius - rim, face.Height / 2), coloured.Top, coloured.Bottom);

            if (state == State.Disabled) return;
            var shine = new SKRect(face.Left + radius * 0.55f, face.Top + 3, face.Right - radius * 0.55f, face.Top + 6);
            canvas.Fill(shine, 1.5f, SKColors.White.Fade(state == State.Pressed ? 0.2f : 0.5f));
        }
    }
}
