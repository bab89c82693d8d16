using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Chooses a colour by its hue, from left to right, and by how strong it is, from below.</summary>
public class ColourPicker : Control, IDragTarget, IChoice
{
    private const float Tip = 24;

    private float hue, strength = 1;

    /// <summary>Another colour is chosen.</summary>
    public event Action? Changed;

    public SKColor Colour
    {
        get => SKColor.FromHsv(hue * 360, strength * 100, 100);
        set
        {
            value.ToHsv(out var degrees, out var saturation, out _);
            Set(degrees / 360, saturation / 100);
        }
    }

    public bool DragsAtOnce => true;

    object IChoice.Value => Colour;

    protected override bool Springs => false;
    protected override float Radius => Theme.Radii.Field;

    public override void OnPress(Gesture gesture)
    {
        base.OnPress(gesture);
        Follow(gesture);
    }

    public void OnDrag(Gesture gesture) => Follow(gesture);

    protected override Extent MeasureWidth() => new(120, 240);

    protected override Extent MeasureHeight(float width) => new(80, 160);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        SKColor[] hues = [.. Enumerable.Range(0, 7).Select(i => SKColor.FromHsv(i * 60, 100, 100))];
        using var across = SKShader.CreateLinearGradient(default, new(area.Width, 0), hues, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = across };
        canvas.DrawRoundRect(area, Radius, Radius, paint);
        canvas.Fill(area, Radius, SKColors.White.WithAlpha(0), SKColors.White);
        canvas.Outline(area, Radius, Theme.Colours.RimLight);
        var tip = Areas.Around(new(area.Width * hue, area.Height * (1 - strength)), Tip, Tip);
        canvas.Disc(tip.Centre, Tip / 2, SKColors.White);
        canvas.Disc(tip.Centre, Tip / 2 - 3, Colour);
    }

    private void Follow(Gesture gesture)
    {
        if (!Usable) return;
        var point = FromPixels(gesture.Position);
        var before = Colour;
        Set(point.X / Width, point.Y / Height);
        if (Colour != before) Changed?.Invoke();
    }

    private void Set(float hue, float strength)
    {
        Show(ref this.hue, Math.Clamp(hue, 0, 1));
        Show(ref this.strength, Math.Clamp(strength, 0, 1));
    }
}
