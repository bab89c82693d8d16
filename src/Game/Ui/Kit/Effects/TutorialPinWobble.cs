/*
 * Runs one endless routine that wakes after each pause, looks up the current user anew and starts
 * a tween for every active child.
 */
using System.Collections;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Users;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>Lets the things below its object swell now and then, until the player has finished the tutorial.</summary>
public sealed class TutorialPinWobble : ViewModelBehavior
{
    private const float Pause = 5, Swelling = 0.2f;

    protected override void Init() => StartRoutine(Wobble());

    private IEnumerator Wobble()
    {
        while (true)
        {
            yield return Wait.Seconds(Pause);
            // Having no user skips the round just as a finished tutorial does, but the loop goes
            // on, so a later user is still noticed.
            if (Services.GetService<IUserManager>().User is not { TutorialFinished: false }) continue;
            foreach (var pin in Object.Children)
                if (pin.ActiveSelf) Swell(pin);
        }
    }

    private static void Swell(SceneObject pin)
    {
        // Each step multiplies this remembered scale and not the current one, so the swelling
        // doesn't pile up: a share of 0.5 gives 1.1 times the size.
        var scale = pin.Transform.LocalScale;
        pin.World.System<Tweens>().Start(pin, 1, share => pin.Transform.LocalScale = scale * (1 + Swelling * share)).Ease(Easing.Punch);
    }
}
