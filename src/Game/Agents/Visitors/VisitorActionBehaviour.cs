using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Lets a visitor stop for something on the tile that he has come to: an enclosure, a bench, a flower bed.</summary>
public sealed class VisitorActionBehaviour(PathManager pathManager) : IAgentBehaviour
{
    /// <summary>Where people are drawn large, they keep so much farther away.</summary>
    private const float Indoors = 0.5f;

    /// <summary>So wide is somebody of the usual size.</summary>
    private const float Shoulders = 0.75f;

    /// <summary>He has stopped here and not yet walked on. Else a spot that nobody passes by would hold him for ever.</summary>
    private NavRect? enjoyed;

    /// <summary>He has only one at a time, so that all who stop somewhere make no garbage.</summary>
    private UseActionSpotJob? stop;

    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (animationJobs.Count > 0 || pathManager.GetNavRectContainingCell(owner.Spatial.Cell) is not { } here || here == enjoyed) return;
        enjoyed = null;
        foreach (var spot in pathManager.GetActionSpotsInNavRect(here))
        {
            if (spot.Occupied || spot is QueuedActionSpot || Dice.Shared.NextSingle() > spot.Chance || !spot.MayInteract(owner)) continue;
            var motion = owner.GetModule<VisitorMotionModule>()!;
            if (IsCramped(spot, here, motion.Size * Shoulders)) continue;
            enjoyed = here;
            if (stop is null) stop = new(spot, motion.Scale > 1 ? Indoors : 0);
            else stop.Renew(spot);
            animationJobs.Enqueue(stop);
            return;
        }
    }

    /// <summary>Spots lie closer than large people can stand, and those of two things may share a cell.</summary>
    private static bool IsCramped(IActionSpot spot, NavRect tile, float room)
    {
        foreach (var neighbour in tile.GetNeighbours())
            if (IsTakenNear(neighbour)) return true;
        return IsTakenNear(tile);

        bool IsTakenNear(NavRect rect)
        {
            foreach (var other in rect.GetActionSpots())
                if (other.Occupied && Vector3.Distance(other.StandPos, spot.StandPos) < room) return true;
            return false;
        }
    }
}
