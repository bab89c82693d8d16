using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>One of several things that may be chosen together.</summary>
public class CheckBox : Mark
{
    protected override float Radius => Theme.Radii.Small;

    protected override void PaintMark(SKCanvas canvas, SKRect box)
    {
        var tone = (On ? Theme.Tones.Green : Theme.Tones.Cream).In(State);
        canvas.Plate(box, Theme.Radii.Small, tone);
        if (On) canvas.Icon("confirm", box.Middle(24, 24), tone, Opacity);
    }
}
