/*
 * Measures one LargePark in two ways: through a renderer on an idle driver, which leaves the
 * program's own cost, and then in an offscreen window, once for each quality. The renderers share
 * one world, which moves on from one measurement to the next. Frame and Time both call Move before
 * they draw, and the world's time passes only there, by a fixed step, so how far the park moves
 * doesn't depend on the machine's speed.
 */
using System.Diagnostics;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Windowing;
using SkiaSharp;

namespace Halvorn.Benchmarks.Scene;

/// <summary>Draws a large park and prints what a frame costs: the program's own work, and the whole with this machine's driver.</summary>
internal static class SceneMeasurement
{
    private const int Width = 1280, Height = 720, Frames = 60;

    public static void Run(string? picture)
    {
        var time = new DrivenTime(DateTimeOffset.UnixEpoch);
        var world = new World(new Clock(time));
        var watch = Stopwatch.StartNew();
        var park = new LargePark(world);
        Console.WriteLine($"{park.Things:n0} things, built in {watch.ElapsedMilliseconds} ms");

        using (var idle = new SceneRenderer(IdleDriver.Open(), world))
        {
            // 600 frames go by unmeasured, so that first-time work such as compiling stays out of
            // the 300 that follow.
            for (var i = 0; i < Frames * 10; i++) Frame(idle);
            // Counts this thread alone. The difference is divided as whole numbers, so less than a
            // byte a frame prints as 0.
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            var (update, draw) = Time(idle, Frames * 5);
            allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / (Frames * 5);
            Console.WriteLine($"without a driver: {draw:F2} ms to draw, {update:F2} ms to move, {allocated} bytes of garbage a frame");
        }

        using var window = new Window("Benchmark", Width, Height, offscreen: true);
        foreach (var quality in Quality.All)
        {
            using var renderer = new SceneRenderer(window.Gl, world) { Quality = quality };
            // The first frame of a new renderer is drawn and finished before the watch starts, so
            // its setting up doesn't count.
            Frame(renderer);
            window.Gl.Finish();
            var fastest = double.MaxValue;
            // Processor time of the whole process, on all its threads, so the mean for a frame may
            // exceed the time that passed.
            var processor = Environment.CpuUsage.TotalTime;
            watch.Restart();
            for (var i = 0; i < Frames; i++)
            {
                var begin = watch.Elapsed.TotalMilliseconds;
                Frame(renderer);
                // Waits until the driver has carried out its commands; without this, little more
                // than handing them over would be timed.
                window.Gl.Finish();
                fastest = Math.Min(fastest, watch.Elapsed.TotalMilliseconds - begin);
            }
            processor = Environment.CpuUsage.TotalTime - processor;
            Console.WriteLine(
                $"{quality.Name,-6} {watch.Elapsed.TotalMilliseconds / Frames,6:F1} ms a frame, at best {fastest:F1}, "
                + $"{processor.TotalMilliseconds / Frames:F0} ms on all cores together, {renderer.Counts}");
            // Comes after the figures are taken, so reading back and encoding the picture don't
            // add to them.
            if (picture is not null) Save(window, $"{picture}-{quality.Name}.png");
        }

        void Frame(SceneRenderer renderer)
        {
            Move();
            renderer.Draw(Width, Height);
        }

        void Move()
        {
            // The clock runs on this time, so it has to move first; the animations come last and
            // take the clock's new delta.
            time.Advance(1.0 / 30);
            world.Clock.Advance();
            world.RunStarts();
            world.RunUpdates();
            world.System<AnimationStage>().Advance(world.Clock.Delta);
        }

        (double Update, double Draw) Time(SceneRenderer renderer, int frames)
        {
            var (update, draw) = (0.0, 0.0);
            for (var i = 0; i < frames; i++)
            {
                var start = Stopwatch.GetTimestamp();
                Move();
                update += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                start = Stopwatch.GetTimestamp();
                renderer.Draw(Width, Height);
                draw += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            return (update / frames, draw / frames);
        }
    }

    private static void Save(Window window, string file)
    {
        using var paper = new Paper(window);
        using var picture = paper.Picture();
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
