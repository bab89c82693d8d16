using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Decorations.Spots;

namespace Halvorn.Fennic.Features.Employees.Movement;

/// <summary>Sends a gardener to the nearest thirsty plant. He waters it from the path.</summary>
public sealed class WaterPlantsBehaviour(PathManager pathManager) : IAgentBehaviour
{
    private readonly PathFinder finder = new();

    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (owner.GetModule<EmployeeDataProvider>() is not { MayWork: true }) return;
        if (pathManager.GetNavRectContainingCell(owner.Spatial.Cell) is not { } here) return;

        var place = finder.FindPositionInActionSpotRange<DecorationActionSpot>(here, CollectWasteBehaviour.Reach, owner, out var spot);
        if (place == Vector3.Zero) return;

        foreach (var piece in finder.GetPath()) piece.IncreaseHeat(HeatInfluence.Gardener);
        animationJobs.Enqueue(new FollowPathJob(place + new Vector3(0.5f, 0, 0.5f), finder.GetPath(), Water, spot!.OwnerPos));

        void Water()
        {
            // The player may have been quicker, or have taken the plant away.
            if (pathManager.IsRegistered(spot) && spot.MayInteract(owner)) spot.ExecuteAction(owner, null);
        }
    }
}
