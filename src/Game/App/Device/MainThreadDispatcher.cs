using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.App.Device;

/// <summary>Lets code on other threads reach the game's own, which runs what it is given in its next frame.</summary>
public sealed class MainThreadDispatcher : Component
{
    private static MainThread? main;

    /// <summary>Can be called from any thread.</summary>
    public static void Enqueue(Action callback) =>
        (main ?? throw new InvalidOperationException("The game has not started yet.")).Post(callback);

    protected override void OnCreate() => main = World.System<MainThread>();
}
