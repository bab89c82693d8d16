using Halvorn.Engine.Scene;
using Marvet.Core.Extensions;

namespace Marvet.Await;

/// <summary>Gives signals at given moments of game time. Who asks for nearly the same moment shares a signal.</summary>
public sealed class AwaitableDelay : Component
{
    [ThreadStatic] private static AwaitableDelay? instance;

    private readonly List<(double Due, ManualSignalAwaitable Signal)> delays = [];

    /// <summary>The one of the current world.</summary>
    public static AwaitableDelay Instance => instance.Exists() && instance.World == World.Current
        ? instance
        : instance = World.Current.Create(nameof(AwaitableDelay)).Add<AwaitableDelay>();

    /// <param name="tolerance">How far from its own moment a signal may come; it is shared only below that.</param>
    public ManualSignalAwaitable Delay(float delay, float tolerance)
    {
        var due = World.Clock.Time + delay;
        var place = delays.BinarySearchBy(due, static entry => entry.Due);
        if (place >= 0) return delays[place].Signal;
        place = ~place;
        if (place < delays.Count && delays[place].Due - due < tolerance) return delays[place].Signal;
        if (place > 0 && due - delays[place - 1].Due < tolerance) return delays[place - 1].Signal;

        var signal = new ManualSignalAwaitable();
        delays.Insert(place, (due, signal));
        return signal;
    }

    protected override void OnUpdate(float seconds)
    {
        while (delays is [var (due, signal), ..] && due < World.Clock.Time)
        {
            // Out before its signal: should somebody whom it releases fail, nobody is released again.
            delays.RemoveAt(0);
            signal.Signal();
        }
    }
}
