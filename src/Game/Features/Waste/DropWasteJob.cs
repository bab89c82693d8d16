/*
 * Plays the giving animation and lets Drop put the litter on the visitor's cell. DropWaste moves a
 * piece from pending to lying, and WasteDropped frees the reservation, so both calls are needed to
 * keep the manager's sums right.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Jobs;

namespace Halvorn.Fennic.Features.Waste;

/// <summary>A visitor drops his litter where he stands.</summary>
public class DropWasteJob(VisitorWasteModule visitor) : SpecialAnimationJob("default_give", () => Drop(visitor))
{
    public override string PrintDebugInfo() => $"Done: {JobStarted && !visitor.HasWaste()}";

    private static void Drop(VisitorWasteModule visitor)
    {
        // Without this test, empty hands would still put a piece on the path.
        if (!visitor.HasWaste()) return;

        var cell = visitor.Owner.Spatial.Cell;
        ServiceLocator.GetService<IWasteManager>().DropWaste(cell.X, cell.Y);
        visitor.WasteDropped();
    }
}
