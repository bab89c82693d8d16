/*
 * Waits out ActivationDelay in a routine and then sets the target active; nothing here switches
 * the target off first, so it has to begin inactive for the delay to show.
 */
using System.Collections;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>Switches an object on some seconds after its own start.</summary>
public sealed class DelayedActivator : Component
{
    public SceneObject? Target { get; set; }
    public float ActivationDelay { get; set; }

    protected override void OnStart()
    {
        // The target is handed over once, at the start: a Target set later is not switched on.
        if (Target is not null) StartRoutine(Activate(Target));
    }

    private IEnumerator Activate(SceneObject target)
    {
        yield return Wait.Seconds(ActivationDelay);
        target.ActiveSelf = true;
    }
}
