/*
 * Paints a sheet of paper with a pin, its parts laid over one another from back to front. The tilt
 * is applied once at creation, to the transform and not to the canvas, so the painting itself
 * stays upright.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using SkiaSharp;

namespace Halvorn.Gallery.Widgets;

/// <summary>A coloured paper that hangs on a board by a pin, a little askew.</summary>
public class PaperNote : Control
{
    public PaperNote() => Padding = new(Theme.Space.Medium);

    public SKColor Paper { get; set => Show(ref field, value); } = new(0xFFFFE28A);

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Tilt { get; set; }

    protected override bool Springs => false;
    protected override float Radius => Theme.Radii.Small;
    protected override float Bleed => 24;

    protected override void OnCreate()
    {
        base.OnCreate();
        // The only place where Tilt is read, so it has to be set before the note is created.
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Tilt * MathF.PI / 180);
    }

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        canvas.Cast(area, Radius, Theme.Shadows.Panel);
        canvas.Fill(area, Radius, Paper.Mix(SKColors.White, State == State.Hover ? 0.6f : 0.45f), Paper);
        // The discs of the pin shrink from 8 to 6 to 2 and move up; in another order the larger
        // would cover the smaller.
        canvas.Disc(new(area.MidX, area.Top + 2), 8, Theme.Tones.Red.Rim);
        canvas.Disc(new(area.MidX, area.Top + 1), 6, Theme.Tones.Red.Bottom);
        canvas.Disc(new(area.MidX - 2, area.Top - 1), 2, SKColors.White.Fade(0.8f));
    }
}
