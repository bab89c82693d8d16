/*
 * Paints a panel behind its content, with a triangular tip that sticks out 24 to the left at
 * mid-height, within the Bleed of 32.
 */
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Holds what somebody says; its tip looks at the speaker on the left.</summary>
public class SpeechBubble : Stack
{
    public SpeechBubble() => (CatchesPointer, Padding) = (true, new(Theme.Space.Large));

    protected override float Bleed => 32;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var paper = Theme.Tones.Panel;
        var tip = new SKRect(area.Left - 24, area.MidY - 16, area.Left + 2, area.MidY + 16);
        canvas.Plate(area, Theme.Radii.Panel, paper, Theme.Lines.Medium, Theme.Shadows.Panel);
        canvas.Shape("M100 0 L0 50 L100 100 Z", tip, paper.Rim);
        // Painted last and 3 further right than the rim-coloured triangle, so it covers the
        // panel's edge at the joint and leaves a rim along the slanted sides.
        canvas.Shape("M100 0 L0 50 L100 100 Z", new(tip.Left + 6, tip.Top + 4, tip.Right + 3, tip.Bottom - 4), paper.Top.Mix(paper.Bottom, 0.5f));
    }
}
