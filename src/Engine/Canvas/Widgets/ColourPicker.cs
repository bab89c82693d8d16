/*
 * Keeps the colour as hue, strength and brightness, each from 0 to 1, and builds the SKColor when
 * asked. A press decides whether the field or the strip is held, then press and drag both go
 * through Follow, which sets the values and raises Changed. Painting turns the same values back
 * into the places of the two tips.
 */
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Chooses a colour by its hue, from left to right, and by how strong it is, from below. The strip beside makes it darker.</summary>
public class ColourPicker : Control, IDragTarget, IChoice
{
    private const float Tip = 24, Strip = 28, Between = 8;

    private float hue, strength = 1, brightness = 1;
    private bool onStrip;

    /// <summary>Another colour is chosen.</summary>
    public event Action? Changed;

    /// <summary>
    /// Setting it doesn't raise Changed, and alpha is dropped. Greys carry no hue, so setting one
    /// moves the hue to 0.
    /// </summary>
    public SKColor Colour
    {
        get => SKColor.FromHsv(hue * 360, strength * 100, brightness * 100);
        set
        {
            value.ToHsv(out var degrees, out var saturation, out var light);
            Set(degrees / 360, saturation / 100, light / 100);
        }
    }

    public bool DragsAtOnce => true;

    object IChoice.Value => Colour;

    protected override bool Springs => false;
    protected override float Radius => Theme.Radii.Field;

    public override void OnPress(Gesture gesture)
    {
        base.OnPress(gesture);
        // Decided once per press, so a drag that strays over the other part still moves the first.
        // The border is mid-gap: at a width of 240 the field ends at 204, the strip starts at 212
        // and the border is 208.
        onStrip = FromPixels(gesture.Position).X > Width - Strip - Between / 2;
        Follow(gesture);
    }

    public void OnDrag(Gesture gesture) => Follow(gesture);

    protected override Extent MeasureWidth() => new(120, 240);

    protected override Extent MeasureHeight(float width) => new(80, 160);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var field = area with { Right = area.Right - Strip - Between };
        // Seven stops from 0 to 360 degrees, so red stands at both ends.
        SKColor[] hues = [.. Enumerable.Range(0, 7).Select(i => SKColor.FromHsv(i * 60, 100, 100))];
        using var across = SKShader.CreateLinearGradient(default, new(field.Width, 0), hues, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = across };
        canvas.DrawRoundRect(field, Radius, Radius, paint);
        canvas.Fill(field, Radius, SKColors.White.WithAlpha(0), SKColors.White);
        canvas.Outline(field, Radius, Theme.Colours.RimLight);

        var strip = area with { Left = area.Right - Strip };
        var brightest = SKColor.FromHsv(hue * 360, strength * 100, 100);
        canvas.Fill(strip, Strip / 2, brightest, SKColors.Black);
        canvas.Outline(strip, Strip / 2, Theme.Colours.RimLight);
        // Drawing counts y from the top, hence the 1 - strength: 0.25 lies three quarters of the
        // way down.
        PaintTip(canvas, new(field.Width * hue, field.Height * (1 - strength)), brightest);
        PaintTip(canvas, new(strip.MidX, strip.Height * (1 - brightness)), Colour);
    }

    private static void PaintTip(SKCanvas canvas, SKPoint at, SKColor colour)
    {
        canvas.Disc(at, Tip / 2, Theme.Colours.RimLight);
        canvas.Disc(at, Tip / 2 - 1, SKColors.White);
        canvas.Disc(at, Tip / 2 - 4, colour);
    }

    private void Follow(Gesture gesture)
    {
        if (!Usable) return;
        var point = FromPixels(gesture.Position);
        var before = Colour;
        if (onStrip) Set(hue, strength, point.Y / Height);
        else Set(point.X / (Width - Strip - Between), point.Y / Height, brightness);
        // Compares the finished colours, so moving the hue at strength 0 raises nothing.
        if (Colour != before) Changed?.Invoke();
    }

    private void Set(float hue, float strength, float brightness)
    {
        // Clamping holds a drag beyond the edge at the edge.
        Show(ref this.hue, Math.Clamp(hue, 0, 1));
        Show(ref this.strength, Math.Clamp(strength, 0, 1));
        Show(ref this.brightness, Math.Clamp(brightness, 0, 1));
    }
}
