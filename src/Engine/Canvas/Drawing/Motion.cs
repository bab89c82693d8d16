using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>How long a change takes and how it runs.</summary>
public sealed record Motion(float Seconds, Easing Easing)
{
    /// <param name="step">Gets how much of the change is done: from 0 to 1, a little beyond with some easings.</param>
    public Tween Start(Component owner, Action<float> step) => owner.World.System<Tweens>().Start(owner, Seconds, step).Ease(Easing);
}
