/*
 * Looks for litter and for bins within reach and queues a job for whichever has the shorter path.
 * FillQueue gives up if the cleaner may not work or stands off the paths. Otherwise Find runs one
 * search for each kind and pairs the spot with the path from the same finder.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Waste;
using Halvorn.Fennic.Features.Waste.Bins;
using Halvorn.Fennic.Features.Waste.Pieces;

namespace Halvorn.Fennic.Features.Employees.Movement;

/// <summary>Sends a cleaner to the nearest litter or full bin.</summary>
public sealed class CollectWasteBehaviour(PathManager pathManager) : IAgentBehaviour
{
    /// <summary>So many pieces of path anybody goes for work that he sees.</summary>
    public const int Reach = 6;

    private readonly PathFinder toLitter = new(), toBin = new();

    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (owner.GetModule<EmployeeDataProvider>() is not { MayWork: true }) return;
        if (pathManager.GetNavRectContainingCell(owner.Spatial.Cell) is not { } here) return;

        var (litter, bin) = (Find<WasteActionSpot>(toLitter, here, owner), Find<WasteBinActionSpot>(toBin, here, owner));
        // Lengths 4 and 4 choose the litter, 5 and 3 the bin. A missing bin counts as
        // int.MaxValue, so the litter wins; missing litter makes the comparison false, which
        // leaves the bin or null.
        if ((litter?.PathLength <= (bin?.PathLength ?? int.MaxValue) ? litter : bin) is { } nearest) animationJobs.Enqueue(nearest);
    }

    private static CollectWasteJob? Find<T>(PathFinder finder, NavRect here, GameEntity owner) where T : CleaningActionSpot =>
        finder.FindActionSpot<T>(here, Reach, owner) is { } spot ? new(spot, finder.GetPath()) : null;
}
