using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>What can be done with a tapped thing, as buttons on a ring around it.</summary>
public class RingMenu : Ring
{
    /// <summary>Lets its buttons grow out one after another.</summary>
    public void Unfold()
    {
        for (var i = 0; i < Children.Count; i++)
        {
            var button = Children[i];
            button.Zoom = 0;
            Theme.Motions.Unfold.Start(button, share => button.Zoom = share).After(i * Theme.Motions.Stagger);
        }
    }

    /// <summary>The part of the ring that is drawn, in degrees counter-clockwise from the right.</summary>
    protected virtual (float From, float Sweep) Band => (0, 359.9f);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var radius = float.IsNaN(Radius) ? (area.Width - Theme.Sizes.ButtonLarge) / 2 : Radius;
        var (from, sweep) = Band;
        canvas.Arc(area.Centre, radius, 28, -from, -sweep, Theme.Colours.Ink.Fade(0.3f));
        canvas.Arc(area.Centre, radius, 22, -from, -sweep, Theme.Colours.Cream.Fade(0.85f));
    }
}
