using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A picture or an icon.</summary>
public class Image : Element
{
    private const float RimWidth = 3;

    public Sprite? Sprite { get; set => Change(ref field, value); }

    /// <summary>Shows an icon by its name.</summary>
    [IconName]
    public string Icon
    {
        get => Sprite?.Name ?? "";
        set
        {
            Sprite = IconBook.Find(value);
            if (Sprite is null && value != "") Log.Missing($"There is no icon \"{value}\".");
        }
    }

    /// <summary>The colour that white parts take, and how much it covers.</summary>
    public SKColor Colour { get; set => Show(ref field, value); } = SKColors.White;

    /// <summary>Makes the picture a mask: its black parts take <see cref="Colour"/>, its red ones this.</summary>
    public SKColor? OtherColour { get; set => Show(ref field, value); }

    /// <summary>A line around what is to be seen, and another one around that.</summary>
    public SKColor? Rim { get; set => Show(ref field, value); }
    public SKColor? OuterRim { get; set => Show(ref field, value); }

    /// <summary>The tone beneath, whose colours an icon takes over.</summary>
    public Tone? On { get; set => Show(ref field, value); }

    /// <summary>How much of it is to be seen, from 0 to 1.</summary>
    public float Fill { get; set => Show(ref field, value); } = 1;

    /// <summary>Where a part of it begins; in the middle, it is seen like a slice from the top, clockwise.</summary>
    public Spot FillFrom { get; set => Show(ref field, value); } = Spot.Left;

    /// <summary>It fills its rectangle, whatever becomes of its form.</summary>
    public bool Stretched { get; set => Show(ref field, value); }

    public bool Grey { get; set => Show(ref field, value); }
    public bool Mirrored { get; set => Show(ref field, value); }

    /// <summary>Where it stands if its form differs from that of its rectangle.</summary>
    public Spot At { get; set => Show(ref field, value); } = Spot.Centre;

    protected override Extent MeasureWidth() => Sprite is { } sprite ? new(0, sprite.Size.X) : Extent.None;

    protected override Extent MeasureHeight(float width) =>
        Sprite is { Size: { X: > 0 } size } ? new(0, width > 0 ? size.Y * width / size.X : size.Y) : Extent.None;

    protected override bool Describe(Description looks)
    {
        looks.With(Sprite).With(Colour).With(OtherColour).With(Rim).With(OuterRim).With(On)
            .With(Fill).With(FillFrom).With(Stretched).With(Grey).With(Mirrored).With(At);
        return true;
    }

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        if (Sprite is not { } sprite || Fill <= 0) return;
        var place = Stretched ? area : sprite.PlaceIn(area, At);
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(Colour.Alpha) };
        if (Grey) paint.ColorFilter = Pictures.Greyed;
        else if (OtherColour is { } other) paint.ColorFilter = Pictures.Between(Colour, other);
        else if (On is { } tone) paint.ColorFilter = Pictures.Matching(sprite.Name, tone);
        else if (Colour.WithAlpha(255) is var tint && tint != SKColors.White)
            paint.ColorFilter = SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate);

        canvas.Save();
        if (Mirrored) canvas.Scale(-1, 1, place.MidX, 0);
        if (Fill < 1) ClipFill(canvas, place);
        if (OuterRim is { } outer) Rims.Draw(canvas, sprite, place, outer, RimWidth * 2);
        if (Rim is { } rim) Rims.Draw(canvas, sprite, place, rim, RimWidth);
        sprite.Draw(canvas, place, paint);
        canvas.Restore();
    }

    private void ClipFill(SKCanvas canvas, SKRect place)
    {
        if (FillFrom is Spot.Centre)
        {
            using var builder = new SKPathBuilder();
            builder.MoveTo(place.Centre);
            builder.ArcTo(SKRect.Inflate(place, place.Width, place.Height), -90, 360 * Fill, false);
            using var slice = builder.Detach();
            canvas.ClipPath(slice, antialias: true);
            return;
        }
        var from = ShareOf(FillFrom) - new Vector2(0.5f);
        var (width, height) = (from.X == 0 ? place.Width : place.Width * Fill, from.Y == 0 ? place.Height : place.Height * Fill);
        var (x, y) = (from.X > 0 ? place.Right - width : place.Left, from.Y < 0 ? place.Bottom - height : place.Top);
        canvas.ClipRect(SKRect.Create(x, y, width, height));
    }
}
