using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>Darkens what lies behind a window or popup, and keeps the pointer from it.</summary>
public sealed class ModalOverlay : Wash
{
    private const float Fading = 0.16f;

    private Tween? fading;
    private float shade;

    public ModalOverlay() => (Edges, CatchesPointer, BlocksPointer) = (default, true, false);

    public bool Shown
    {
        get;
        set
        {
            if (field == value) return;
            field = BlocksPointer = value;
            fading?.Cancel();
            fading = World.System<Tweens>().Start(this, shade, value ? 1 : 0, Fading, Darken);
        }
    }

    /// <summary>By its colour: anything else that is half transparent takes a picture of its own, here as large as the window.</summary>
    private void Darken(float share)
    {
        shade = share;
        Colour = Theme.Colours.Veil.WithAlpha((byte)(share * Theme.Colours.Veil.Alpha));
    }
}
