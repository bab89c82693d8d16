/*
 * Times 600 frames on the calling thread, after an unmeasured run-up, and returns the figures as
 * one line of text. The local Frame moves the camera by its number, then Step advances the world
 * and draws it once. Camera and world are the live ones and are not put back, so whatever runs
 * next starts where the flight ended.
 */
using System.Diagnostics;
using System.Numerics;
using Halvorn.Benchmarks.Scene;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Input.Park;

namespace Halvorn.Benchmarks.Park;

/// <summary>Flies over the loaded park, back and forth, nearer and turning, and tells what a frame costs without a driver.</summary>
internal static class Flight
{
    private const int Frames = 600;

    public static string Measure(World world)
    {
        using var renderer = new SceneRenderer(IdleDriver.Open(), world);
        // These 150 frames keep compilation and first-time allocations out of the figures read
        // below.
        for (var i = 0; i < Frames / 4; i++) Frame(i);
        var (longest, allocated, start) = (0.0, GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
        for (var i = 0; i < Frames; i++)
        {
            var before = Stopwatch.GetTimestamp();
            Frame(i);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(before).TotalMilliseconds);
        }
        var each = Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;
        // The division is of whole numbers: 599 bytes over all 600 frames show as 0.
        return $"{each:F2} ms of own work for each frame of a flight over it, at most {longest:F1}; "
            + $"{(GC.GetAllocatedBytesForCurrentThread() - allocated) / Frames} bytes of garbage; {renderer.Counts}";

        void Frame(int number)
        {
            var camera = ParkInputComponent.Instance.CameraComponent;
            // In 600 frames x goes 60 out and back twice, while z, turning every 200, ends 80
            // further on.
            camera.Rig.Position += new Vector3(number % 300 < 150 ? 0.4f : -0.4f, 0, number % 400 < 200 ? 0.4f : -0.4f);
            camera.ZoomBy(number % 200 < 100 ? 0.008f : -0.008f);
            camera.Rotate(0.5f, tween: false);
            Step(world, renderer);
        }
    }

    /// <summary>The part of a frame that is the game's own work.</summary>
    public static void Step(World world, SceneRenderer renderer)
    {
        // The clock goes first because tweens and animation take their step from its Delta.
        world.Clock.Advance();
        world.RunStarts();
        world.RunUpdates();
        world.Routines.Resume();
        world.System<Tweens>().Advance(world.Clock.Delta);
        world.System<AnimationStage>().Advance(world.Clock.Delta);
        world.RunLateUpdates();
        renderer.Draw(1280, 720);
        world.Routines.ResumeEndOfFrame();
        world.ClearAway();
    }
}
