using System.Runtime.InteropServices;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Device;
using Halvorn.Engine.Input;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Memory;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Tweening;
using Halvorn.Engine.Windowing;
using SkiaSharp;

namespace Halvorn.Engine.Hosting;

/// <summary>Opens the window, and runs the world in it frame by frame until the player leaves.</summary>
public sealed class Host : IDisposable
{
    private readonly Display display;
    private readonly InputState input;
    private readonly Lifecycle lifecycle;
    private readonly MainThread mainThread;
    private readonly Tweens tweens;
    private readonly WindowEvents events;
    private readonly Paper paper;
    private readonly AnimationStage animations;
    private readonly RenderStage scenery;
    private readonly SceneRenderer renderer;
    private readonly CanvasStage canvas;
    private readonly Sketches sketches;
    private readonly Wires wires;
    private readonly Pace pace;
    private readonly Mixer mixer;
    private readonly Speaker? speaker;
    private readonly Collector collector = new();
    private bool drawn;
    private volatile bool left;

    /// <param name="offscreen">Nothing is shown; pictures can be taken all the same.</param>
    public Host(string title, int width = 1280, int height = 720, TimeProvider? time = null, bool offscreen = false)
    {
        Log.BeginOnThisThread();
        World = new World(new Clock(time ?? TimeProvider.System));
        input = World.System<InputState>();
        lifecycle = World.System<Lifecycle>();
        mainThread = World.System<MainThread>();
        tweens = World.System<Tweens>();
        animations = World.System<AnimationStage>();
        scenery = World.System<RenderStage>();
        canvas = World.System<CanvasStage>();
        sketches = World.System<Sketches>();
        wires = World.System<Wires>();
        pace = World.System<Pace>();
        mixer = World.System<Mixer>();
        World.FixedStepDone += input.EndFixedStep;
        lifecycle.FocusChanged += focused =>
        {
            if (!focused) input.LetGo();
        };
        canvas.Behind = at => scenery.MainCamera?.Look(at, input.SceneLayers)?.Object;

        SpareMemory.Keep();
        display = World.System<Display>();
        Window = new Window(title, width, height, offscreen);
        paper = new Paper(Window);
        renderer = new SceneRenderer(Window.Gl, World);
        (display.Window, display.Renderer, display.Camera) = (Window, renderer, Picture);
        events = new WindowEvents(Window, input, lifecycle);
        speaker = offscreen ? null : Speaker.Open(mixer);
    }

    public World World { get; }
    public Window Window { get; }

    /// <summary>Frames are drawn even if nobody can see them, as measurements want it.</summary>
    public bool DrawsUnseen { get; set; }

    /// <summary>Draws above everything else, in pixels from the upper left corner.</summary>
    public event Action<SKCanvas>? Overlay;

    /// <returns>The exit code of the program.</returns>
    public int Run()
    {
        // Who ends the program from a terminal or the system's menu wants it saved like anyone else.
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
        while (Frame()) pace.Wait();
        return lifecycle.ExitCode ?? 0;
    }

    /// <summary>All that happens in a frame, in its order.</summary>
    /// <returns>False once the application has ended.</returns>
    public bool Frame()
    {
        World.Clock.Advance();
        Log.DeliverPending();
        wires.Forget();
        mainThread.Run();

        input.BeginFrame();
        events.Read();
        if (left) lifecycle.Quit();
        (scenery.Width, scenery.Height) = (Window.Width, Window.Height);
        HandleInput();

        input.BeginFixedSteps();
        World.RunFixedSteps();
        input.EndFixedSteps();
        World.RunStarts();
        World.RunUpdates();
        World.Routines.Resume();
        tweens.Advance(World.Clock.Delta);
        animations.Advance(World.Clock.Delta);
        World.RunLateUpdates();
        Sound();

        World.Guard(static host => host.canvas.Layout(host.Window.Width, host.Window.Height), this);
        sketches.Write(Window.Width, Window.Height);
        input.TextField = sketches.TextField ?? canvas.Focus.TextField;

        drawn = (Window.Visible || DrawsUnseen) && !display.PicturesOnly;
        if (drawn) Draw();
        else World.Guard(static host => host.renderer.DrawPhotographs(), this);
        World.Routines.ResumeEndOfFrame();
        if (drawn) Window.Present();
        drawn = false;
        World.ClearAway();

        if (lifecycle.Paused) World.System<Preferences>().Save();
        if (lifecycle.ExitCode is null) return true;
        End();
        return false;
    }

    /// <summary>What the player sees. At the end of a frame it is that very frame.</summary>
    public SKBitmap Picture()
    {
        if (!drawn) Draw(atOnce: true);
        drawn = Window.Visible;
        return paper.Picture();
    }

    public void Dispose()
    {
        collector.Dispose();
        speaker?.Dispose();
        renderer.Dispose();
        paper.Dispose();
        Window.Dispose();
    }

    /// <summary>Whoever has something to save or to send does it now, and the player need not look on.</summary>
    private void End()
    {
        Window.Hide();
        lifecycle.End();
        World.System<Http>().WaitForAnswers(seconds: 2);
        World.System<Scribe>().Finish();
        World.System<Preferences>().Save();
    }

    private void Leave(PosixSignalContext signal)
    {
        signal.Cancel = true;
        left = true;
    }

    private void HandleInput()
    {
        while (input.Next(out var done))
        {
            if (sketches.Handle(done)) continue;
            if (done.Pointer is { } pointer)
            {
                input.Take(pointer);
                canvas.Handle(pointer);
            }
            if (done.Wheel is { } wheel) canvas.Handle(wheel);
            // Who writes a letter does not walk through the park with it, and a key that is held is no second press.
            if (done.Key is { } key && (!canvas.Handle(key) || !key.Down) && !key.Repeated) input.Take(key);
            if (done.Text is { } text) canvas.Handle(text);
        }
    }

    /// <summary>Nothing is heard while the game stands still.</summary>
    private void Sound()
    {
        mixer.Paused = lifecycle.Paused || World.Clock.Scale == 0;
        if (speaker is null) mixer.Pass(World.Clock.Delta, patiently: World.Clock.Steady);
    }

    /// <summary>Whatever can't be drawn, the rest is.</summary>
    /// <param name="atOnce">No other frame follows, so this one has to be whole.</param>
    private void Draw(bool atOnce = false)
    {
        World.Guard(
            static (host, atOnce) => host.renderer.Draw(host.Window.Width, host.Window.Height, host.Window.Buffer, atOnce), this, atOnce);
        var sheet = paper.Begin();
        World.Guard(static (host, sheet) => host.DrawInterface(sheet), this, sheet);
        paper.End();
    }

    private void DrawInterface(SKCanvas sheet)
    {
        wires.Draw(sheet, scenery.MainCamera);
        canvas.Draw(sheet);
        sketches.Draw(sheet);
        Overlay?.Invoke(sheet);
    }
}
