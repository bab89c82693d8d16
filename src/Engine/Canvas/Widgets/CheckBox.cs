/*
 * Paints a box that gets a tick when on, which is paler when disabled. PaintBox is static and
 * takes all it needs as arguments, so a box can be drawn without a CheckBox behind it.
 */
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>One of several things that may be chosen together.</summary>
public class CheckBox : Mark
{
    protected override float Radius => Theme.Radii.Small;

    protected override void PaintMark(SKCanvas canvas, SKRect box) => PaintBox(canvas, box, On, State);

    internal static void PaintBox(SKCanvas canvas, SKRect box, bool on, State state)
    {
        var tone = (on ? Theme.Tones.Green : Theme.Tones.Cream).In(state);
        canvas.Plate(box, Theme.Radii.Small, tone);
        if (on) canvas.Icon("confirm", box.Middle(24, 24), tone, state == State.Disabled ? 0.5f : 1);
    }
}
