using System.Diagnostics;
using Halvorn.Benchmarks.Scene;
using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Benchmarks.Park;

/// <summary>Drags ghosts to another cell in each frame, and tells what that adds to a frame, and what a ghost adds that rests.</summary>
internal static class Carrying
{
    private const int Frames = 600;

    private static readonly string[] Things = ["deco_flower_daisy", "building_store_restaurant", "enclosure_grass_large"];

    public static string Measure(World world)
    {
        using var renderer = new SceneRenderer(IdleDriver.Open(), world);
        using var sheet = new SkiaSharp.SKNoDrawCanvas(1280, 720);
        var (input, canvas) = (ServiceLocator.GetService<IInputManager>(), world.System<CanvasStage>());
        var idle = Run(_ => { });
        return string.Join('\n', Things.Select(thing =>
        {
            var product = ServiceLocator.GetService<IProductManager>().GetTemplate($"product_{thing}")!;
            var control = new EntityConstructionControl(product, buyItem: false, null, mayContinuePlacement: false);
            input.StartInputMode(control.CreateConstructionInputMode(Cell.GetCell(40, 40)));
            // The first round is for the compiler.
            Run(Drag);
            var dragged = Run(Drag);
            var resting = Run(_ => { });
            input.StopInputMode(InputModeStop.Cancel);
            return $"{thing} adds {dragged.Time - idle.Time:F2} ms to a frame while it is dragged; "
                + $"at rest {resting.Time - idle.Time:F2} ms and {resting.Garbage - idle.Garbage} bytes of garbage";
        }));

        void Drag(int frame) => input.InjectCurrentCell(Cell.GetCell(30 + Math.Abs(frame % 40 - 20), 30 + frame / 40));

        // The middle one of all frames: the game's ticks and other programs fall into a few.
        (double Time, long Garbage) Run(Action<int> hand)
        {
            var (times, garbage) = (new double[Frames], new long[Frames]);
            for (var frame = 0; frame < Frames; frame++)
            {
                var (allocated, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
                hand(frame);
                Flight.Step(world, renderer);
                canvas.Layout(1280, 720);
                canvas.Draw(sheet);
                (times[frame], garbage[frame]) =
                    (Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - allocated);
            }
            return (times.Order().ElementAt(Frames / 2), garbage.Order().ElementAt(Frames / 2));
        }
    }
}
