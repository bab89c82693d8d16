/*
 * Moves its object along a slanted line in one second, waits three and starts over; the field pass
 * holds whichever of the two is under way.
 */
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Games.ShellGame.Motions;

/// <summary>Lets a ray of light pass again and again.</summary>
public sealed class ShineEffectTween : Component
{
    private const float PassTime = 1, Pause = 3, Across = 1200, Down = 500;

    private Tween? pass;

    protected override void OnEnable()
    {
        // A pass or pause still under way is kept, so enabling again starts no second loop.
        if (pass is not { Done: false }) Pass();
    }

    private void Pass() => pass = World.System<Tweens>()
        .Start(this, PassTime, share => Transform.LocalPosition = new(Across * share, -Down * share, 0)).Ease(Easing.InOutSine)
        .OnDone(() => pass = World.System<Tweens>().Call(this, Pause, () =>
        {
            if (Running) Pass();
        }));
}
