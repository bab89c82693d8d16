using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>A picture that stands on a <see cref="Landscape"/>, with a soft shadow under its feet.</summary>
public sealed class Standee : Image
{
    public Standee() => BlocksPointer = false;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Ground(new(area.MidX, area.Bottom - area.Height * 0.04f), area.Width * 0.95f);
        base.Paint(canvas, area);
    }
}
