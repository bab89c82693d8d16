/*
 * Serves two kinds of guest at one bin. MayInteract decides who may come, and ExecuteAction queues
 * an animation whose callback, AddWaste or CollectWaste, runs the command. As time passes between
 * queueing and callback, both callbacks test the bin again.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Features.Waste.Bins;

/// <summary>Where a visitor stands to throw his litter into a bin, or a cleaner to empty it.</summary>
public class WasteBinActionSpot : CleaningActionSpot
{
    private readonly WasteBinModule wasteBin;

    public WasteBinActionSpot(Cell cell, WasteBinModule wasteBin, Vector3 ownerPos) : base(cell, wasteBin) =>
        (this.wasteBin, OwnerPos) = (wasteBin, ownerPos);

    /// <summary>
    /// &amp;&amp; binds tighter than ||, so there are two cases: litter in hand and space in the
    /// bin, or a bin at least half full and a free cleaner.
    /// </summary>
    public override bool MayInteract(GameEntity entity) =>
        entity.GetModule<VisitorWasteModule>()?.HasWaste() == true && wasteBin.HasSpace || wasteBin.WorthEmptying && MayClean(entity);

    public override void ExecuteAction(GameEntity entity, Action? onDone)
    {
        if (!ThingExists) return;

        if (wasteBin.HasSpace && entity.GetModule<VisitorWasteModule>() is { } visitor)
            entity.GetModule<AgentModule>()!.AddBehaviourJob(new SpecialAnimationJob(
                "default_give", () => AddWaste(visitor), lookAtTarget: wasteBin.Owner.Spatial.CenterCell.CenterWorldPos()));
        // A visitor may get here too, but Clean ignores whoever has no EmployeeDataProvider.
        if (wasteBin.CurrentWaste > 0) Clean(entity, "default_binTrash", CollectWaste);
    }

    private void AddWaste(VisitorWasteModule visitor)
    {
        if (!visitor.HasWaste()) return;

        // Others may have filled the bin during the animation. Then he keeps his litter and his
        // mood suffers.
        var fits = ThingExists && wasteBin.HasSpace;
        if (fits) new AddWasteToBinCommand(wasteBin, visitor).Execute();
        visitor.Owner.GetModule<VisitorMoodModule>()?.ChangeMood(fits ? MoodType.Happy : MoodType.Unhappy, MoodReason.Waste);
    }

    private void CollectWaste(VOEmployee employee)
    {
        // The player may have emptied the bin meanwhile; an empty one leaves no entry in the work
        // log.
        if (wasteBin.CurrentWaste > 0) new EmployeeCollectWasteBinCommand(wasteBin, employee).Execute();
    }
}
