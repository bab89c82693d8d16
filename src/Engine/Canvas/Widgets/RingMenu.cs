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

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var radius = float.IsNaN(Radius) ? (area.Width - Theme.Sizes.ButtonLarge) / 2 : Radius;
        canvas.Arc(area.Centre, radius, 28, 0, 359.9f, Theme.Colours.Ink.Fade(0.3f));
        canvas.Arc(area.Centre, radius, 22, 0, 359.9f, Theme.Colours.Cream.Fade(0.85f));
    }
}
