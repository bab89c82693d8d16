using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Agents.Spots;

/// <summary>Visitors wait in a line behind the spot. Where that would leave the paths, it goes on from the nearest tile.</summary>
public class OrderedQueuedActionSpot(GameEntity entity, SpotDefinition definition, PathManager pathManager)
    : QueuedActionSpot(entity, definition)
{
    /// <summary>The facing only says where the line runs.</summary>
    public override Vector3 OwnerPos => Middle;

    public override Vector3 PosInQueue => WaitPosition(QueueLength, complain: true);

    public override Vector3 NewPosInQueue(GameEntity visitor) => WaitPosition(IndexOf(visitor), complain: false);

    public override bool CanExecuteAction(GameEntity visitor) => IsFirst(visitor);

    private Vector3 WaitPosition(int index, bool complain)
    {
        var (place, step) = (WorldPos, -Forward * Spacing);
        for (var i = 0; i < index; i++)
        {
            place += step;
            if (pathManager.GetNavRectAt(place) is not null) continue;
            if (pathManager.GetClosestNavRectToPosition(place) is { } tile) place = tile.Center;
            else if (complain) Log.Warning("Could not find free space for new visitor to wait in line to enter the park.");
        }
        return place;
    }
}
