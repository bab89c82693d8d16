/*
 * Compares frames with a construction ghost to frames without one. An idle run gives the baseline;
 * then each thing in turn gets an input mode, is dragged, rests and is cancelled. The differences
 * between the middle frames go into one line for each thing.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Benchmarks.Park;

/// <summary>Drags ghosts to another cell in each frame, and tells what that adds to a frame, and what a ghost adds that rests.</summary>
internal static class Carrying
{
    private static readonly string[] Things = ["deco_flower_daisy", "building_store_restaurant", "enclosure_grass_large"];

    public static string Measure(RunningGame game)
    {
        using var meter = new FrameMeter(game);
        var input = ServiceLocator.GetService<IInputManager>();
        var idle = meter.Run().Middle;
        return string.Join('\n', Things.Select(thing =>
        {
            var product = ServiceLocator.GetService<IProductManager>().GetTemplate($"product_{thing}")!;
            var control = new EntityConstructionControl(product, buyItem: false, null, mayContinuePlacement: false);
            input.StartInputMode(control.CreateConstructionInputMode(Cell.GetCell(40, 40)));
            // The first round is for the compiler.
            meter.Run(Drag);
            var dragged = meter.Run(Drag).Middle;
            // No callback moves the ghost now, so it stays at the last cell it was dragged to.
            var resting = meter.Run().Middle;
            // Ends this ghost before the next thing starts, so that their costs do not add up.
            input.StopInputMode(InputModeStop.Cancel);
            return $"{thing} adds {dragged.Processor - idle.Processor:F2} ms to a frame while it is dragged; "
                + $"at rest {resting.Processor - idle.Processor:F2} ms and {resting.Garbage - idle.Garbage} bytes of garbage";
        }));

        // Sweeps x from 50 down to 30 and back, one row further every 40 frames: frame 39 is at
        // (49, 30), frame 40 at (50, 31). Consecutive frames thus never share a cell.
        void Drag(int frame) => input.InjectCurrentCell(Cell.GetCell(30 + Math.Abs(frame % 40 - 20), 30 + frame / 40));
    }
}
