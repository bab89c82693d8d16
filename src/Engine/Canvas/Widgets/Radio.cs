/*
 * Paints a round mark with a disc in it while it is on, and answers true to Excludes.
 */
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>One of several things of which exactly one is chosen.</summary>
public class Radio : Mark
{
    protected override bool Excludes => true;

    protected override void PaintMark(SKCanvas canvas, SKRect box)
    {
        var tone = Theme.Tones.Cream.In(State);
        // Only a mark that is on and not disabled gets the green rim.
        canvas.Plate(box, box.Width / 2, On && State != State.Disabled ? tone with { Rim = Theme.Tones.Green.Rim } : tone);
        if (On) canvas.Disc(box.Centre, 8, State == State.Disabled ? tone.Rim : Theme.Colours.Green);
    }
}
