using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>Darkens what lies behind a window or popup, and keeps the pointer from it.</summary>
public sealed class ModalOverlay : Panel
{
    private const float Fading = 0.16f;

    private Tween? fading;

    public ModalOverlay() => (Style, Edges, Alpha, BlocksPointer) = (Theme.Panels.Veil, default, 0, false);

    public bool Shown
    {
        get;
        set
        {
            if (field == value) return;
            field = BlocksPointer = value;
            fading?.Cancel();
            fading = World.System<Tweens>().Start(this, Alpha, value ? 1 : 0, Fading, alpha => Alpha = alpha);
        }
    }
}
