using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Tests.Publisher;

/// <summary>A world without a window, on a clock that the test drives.</summary>
public sealed class Stage
{
    private readonly DrivenTime time = new(DateTimeOffset.UnixEpoch.AddYears(50));

    public Stage() => World = new World(new Clock(time));

    public World World { get; }

    /// <summary>A component to host routines.</summary>
    public Component Host(string name = "host") => World.Create(name).Add<Idle>();

    public void Frame(double seconds = 0.125)
    {
        time.Advance(seconds);
        World.Clock.Advance();
        World.RunFixedSteps();
        World.RunStarts();
        World.RunUpdates();
        World.Routines.Resume();
        World.RunLateUpdates();
        World.Routines.ResumeEndOfFrame();
        World.ClearAway();
    }

    public void Frames(int count)
    {
        for (; count > 0; count--) Frame();
    }

    public void Pause(bool paused) => World.System<Lifecycle>().Pause(paused);

    private sealed class Idle : Component;
}
