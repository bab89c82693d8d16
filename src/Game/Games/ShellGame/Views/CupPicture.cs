using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using SkiaSharp;

namespace Halvorn.Fennic.Games.ShellGame.Views;

/// <summary>A shell that hides something, and can be picked.</summary>
public sealed class CupPicture : Control
{
    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        if (State is State.Hover) canvas.Glow(area.Centre, area.Height * 0.55f, Theme.Colours.Gold);
        // It is drawn as it lies when it has been turned over.
        canvas.Save();
        canvas.RotateDegrees(180, area.MidX, area.MidY);
        canvas.Icon("shell", area);
        canvas.Restore();
    }
}
