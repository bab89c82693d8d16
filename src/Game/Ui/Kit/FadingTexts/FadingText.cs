/*
 * Fades its element from opaque to clear after a delay, then destroys its own object, so its
 * creator need not remove it.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Ui.Kit.FadingTexts;

/// <summary>Words that go by themselves.</summary>
public class FadingText : Component
{
    private Tween? fading;

    public Text Label = null!;

    /// <summary>The first call counts.</summary>
    public void StartTween(float delay, float duration)
    {
        // Without an element nothing fades, yet the object still goes after delay plus duration.
        var element = Object.Find<Element>();
        fading ??= World.System<Tweens>().Start(this, 1, 0, duration, alpha => element?.Alpha = alpha).After(delay).OnDone(Object.Destroy);
    }
}
