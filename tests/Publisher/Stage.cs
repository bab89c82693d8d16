using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Tweening;

namespace Halvorn.Tests.Publisher;

/// <summary>A world without a window, on a clock that the test drives, with a data folder of its own.</summary>
public sealed class Stage
{
    private static readonly string Temporary = MakeFolder();

    private const int Width = 1280, Height = 720;

    private readonly DrivenTime time = new(DateTimeOffset.UnixEpoch.AddYears(50));

    /// <param name="folder">That of an earlier run, to go on from it.</param>
    public Stage(string? folder = null)
    {
        World = new World(new Clock(time));
        Folder = World.System<Folders>().Data = folder ?? Path.Combine(Temporary, Guid.NewGuid().ToString("N"));
    }

    public TimeZoneInfo Zone { set => time.Zone = value; }
    public World World { get; }
    public string Folder { get; }

    /// <summary>A component to host routines.</summary>
    public Component Host(string name = "host") => World.Create(name).Add<Idle>();

    public void Frame(double seconds = 0.125)
    {
        time.Advance(seconds);
        World.Clock.Advance();
        World.System<MainThread>().Run();
        World.RunFixedSteps();
        World.RunStarts();
        World.RunUpdates();
        World.Routines.Resume();
        World.System<Tweens>().Advance(World.Clock.Delta);
        World.RunLateUpdates();
        World.System<CanvasStage>().Layout(Width, Height);
        World.Routines.ResumeEndOfFrame();
        World.ClearAway();
    }

    public void Frames(int count)
    {
        for (; count > 0; count--) Frame();
    }

    /// <summary>Does something with the mouse, in pixels from the lower left corner.</summary>
    public void Point(PointerPhase phase, float x, float y) =>
        World.System<CanvasStage>().Handle(new PointerEvent(0, phase, new Vector2(x, y), PointerButton.Left));

    public void Pause(bool paused) => World.System<Lifecycle>().Pause(paused);

    private static string MakeFolder()
    {
        var folder = Directory.CreateTempSubdirectory("fennic-test-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        return folder;
    }

    private sealed class Idle : Component;
}
