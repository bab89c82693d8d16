using Halvorn.Engine.Canvas;
using SkiaSharp;

namespace Halvorn.Tests.Engine.Canvas;

/// <summary>A rectangle of one colour that wants some size and counts how often it is painted.</summary>
internal sealed class Box(float width = 0, float height = 0, float least = 0) : Stack
{
    public SKColor Colour { get; set => Show(ref field, value); } = SKColors.Red;
    public int Painted { get; private set; }

    /// <summary>Left, bottom, width and height in the units of the one above.</summary>
    public string Lies
    {
        get
        {
            var corner = Above!.FromPixels(ToPixels(default));
            return FormattableString.Invariant($"{corner.X:0.#} {corner.Y:0.#} {Width:0.#} {Height:0.#}");
        }
    }

    protected override Extent MeasureWidth() => new Extent(least, width).Or(base.MeasureWidth());

    protected override Extent MeasureHeight(float across) => Extent.Fixed(height).Or(base.MeasureHeight(across));

    protected override bool Describe(Description looks)
    {
        looks.With(Colour);
        return true;
    }

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        Painted++;
        using var paint = new SKPaint { Color = Colour };
        canvas.DrawRect(area, paint);
    }
}
