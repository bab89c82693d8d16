/*
 * Listens to the engine's pause and focus events while the component lives and passes each on to
 * the listener services. Before that it asks the services that can cause an interruption whether
 * they are doing so now, and takes the longest length they expect. Services are looked up anew for
 * each event.
 */
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using Marvet.Services.Core;

namespace Marvet.Services.Interruption;

/// <summary>Tells the publisher's services when the game is interrupted, and for how long if one of them is behind it.</summary>
public sealed class InterruptionService : Component, IService
{
    protected override void OnCreate()
    {
        var lifecycle = World.System<Lifecycle>();
        lifecycle.PauseChanged += OnPause;
        lifecycle.FocusChanged += OnFocus;
    }

    protected override void OnDestroy()
    {
        var lifecycle = World.System<Lifecycle>();
        lifecycle.PauseChanged -= OnPause;
        lifecycle.FocusChanged -= OnFocus;
    }

    private static void OnPause(bool paused)
    {
        var pausing = ServiceManager.GetServices<IPausingService>().Where(static service => service.SyntheticPause);
        // Two services that expect 5 and 30 seconds give 30. With none the list is empty, where
        // Max alone would throw; DefaultIfEmpty makes it 0, which listeners read as unknown.
        var expectedLength = pausing.Select(static service => service.SyntheticPauseLength).DefaultIfEmpty().Max();
        foreach (var listener in ServiceManager.GetServices<IOnPauseListenerService>()) listener.OnPause(paused, expectedLength);
    }

    private static void OnFocus(bool focused)
    {
        var unfocusing = ServiceManager.GetServices<IUnfocusingService>().Where(static service => service.SyntheticUnfocus);
        var expectedLength = unfocusing.Select(static service => service.SyntheticUnfocusLength).DefaultIfEmpty().Max();
        foreach (var listener in ServiceManager.GetServices<IOnFocusListenerService>()) listener.OnFocus(focused, expectedLength);
    }
}
