using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Agents.Spots;

/// <summary>Visitors wait in a short line behind the spot, and in a second one elsewhere when that is full.</summary>
public class LimitedOrderedQueuedActionSpot(GameEntity entity, SpotDefinition definition, PathManager pathManager)
    : OrderedQueuedActionSpot(entity, definition, pathManager)
{
    private const float Near = 2;

    private readonly HashSet<GameEntity> fallBackQueueVisitors = [];

    public override Vector3 PosInQueue => PositionOf(QueueLength);

    /// <summary>The last place of the first line.</summary>
    private int Limit => Definition.Limit;

    public override bool CanExecuteAction(GameEntity visitor) => IsFirst(visitor) && IsNear(visitor, 0);

    public override void Enqueue(GameEntity visitor)
    {
        if (QueueLength > Limit) fallBackQueueVisitors.Add(visitor);
        base.Enqueue(visitor);
    }

    public override void Leave(GameEntity visitor)
    {
        fallBackQueueVisitors.Remove(visitor);
        base.Leave(visitor);
    }

    /// <summary>Who comes over from the second line joins the first at its end.</summary>
    public override Vector3 NewPosInQueue(GameEntity visitor)
    {
        var index = IndexOf(visitor);
        if (index > Limit) return PositionOf(index);
        if (fallBackQueueVisitors.Contains(visitor) && !IsNear(visitor, Limit)) return PositionOf(Limit);
        fallBackQueueVisitors.Remove(visitor);
        return PositionOf(index);
    }

    private Vector3 PositionOf(int index)
    {
        var anchor = index <= Limit ? Definition.Place : Definition.Fallback ?? Definition.Place;
        return PlaceOf(anchor) - DirectionOf(anchor) * (Math.Max(0, index) * Spacing);
    }

    private bool IsNear(GameEntity visitor, int index)
    {
        var body = visitor.GetModule<AgentModule>()?.Controller?.AAC.Transform.Position ?? visitor.Spatial.Cell.ToWorldPos();
        return Vector3.Distance(body with { Y = 0 }, PositionOf(index)) < Near * Spacing;
    }
}
