using System.Diagnostics;
using Halvorn.Benchmarks.Scene;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Benchmarks.Park;

/// <summary>Runs frames with scene and canvas but without a driver, and tells the milliseconds and bytes of garbage of one.</summary>
internal sealed class FrameMeter(World world) : IDisposable
{
    private const int Frames = 600;

    private readonly SceneRenderer renderer = new(IdleDriver.Open(), world);
    private readonly SKNoDrawCanvas sheet = new(1280, 720);

    /// <param name="hand">What the player does in each frame.</param>
    /// <returns>The middle one of all frames: the game's ticks and other programs fall into a few.</returns>
    public (double Time, long Garbage) Run(Action<int>? hand = null)
    {
        var (times, garbage) = (new double[Frames], new long[Frames]);
        for (var frame = 0; frame < Frames; frame++)
        {
            var (allocated, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            hand?.Invoke(frame);
            Step();
            (times[frame], garbage[frame]) =
                (Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - allocated);
        }
        return (times.Order().ElementAt(Frames / 2), garbage.Order().ElementAt(Frames / 2));
    }

    /// <returns>The milliseconds of one frame, with what the player does in it.</returns>
    public double Frame(Action? hand)
    {
        var start = Stopwatch.GetTimestamp();
        hand?.Invoke();
        Step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public void Dispose()
    {
        renderer.Dispose();
        sheet.Dispose();
    }

    private void Step()
    {
        Flight.Step(world, renderer);
        var canvas = world.System<CanvasStage>();
        canvas.Layout(1280, 720);
        canvas.Draw(sheet);
    }
}
