using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Agents.Spots;

/// <summary>Visitors wait on arcs behind the spot, wherever there is a path.</summary>
public class UnorderedQueuedActionSpot(GameEntity entity, SpotDefinition definition, PathManager? pathManager)
    : QueuedActionSpot(entity, definition)
{
    private static readonly int[] VisitorsPerRing = [2, 5, 7, 9, 12, 13];

    public int MaxVisitors => Definition.MaxVisitors;

    /// <summary>How wide the arcs are, in degrees.</summary>
    public float MaxSpreadAngle => Definition.MaxSpreadAngle;

    public override Vector3 PosInQueue => PositionOf(QueueLength);

    protected PathManager? Paths => pathManager;

    public override Vector3 NewPosInQueue(GameEntity visitor) => PositionOf(Math.Max(0, IndexOf(visitor)));

    public override bool CanExecuteAction(GameEntity visitor) => IsFirst(visitor);

    /// <summary>Who finds it crowded doesn't join.</summary>
    public override void Enqueue(GameEntity visitor)
    {
        if (QueueLength < MaxVisitors) base.Enqueue(visitor);
    }

    private Vector3 PositionOf(int index)
    {
        var (spot, back) = (WorldPos, -Forward * Spacing);
        if (pathManager is null) return spot;
        for (var attempt = 0; attempt <= MaxVisitors; attempt++)
        {
            var seat = index + attempt;
            var (ring, slot) = Seat(seat);
            var aside = MaxSpreadAngle / 2 - MaxSpreadAngle / VisitorsPerRing[ring] * slot;
            // Nobody stands in the one who is served. Not all of an arc stand equally far, which would look like a drill.
            var place = spot + Turned(back, aside) * (seat == 0 ? 0 : ring + 1 + slot % 4 * 0.2f);
            if (pathManager.GetNavRectAt(place) is not null) return place;
        }
        return spot;
    }

    /// <summary>The last of each ring takes its first slot. Beyond the outermost ring, it begins again at the spot.</summary>
    private static (int Ring, int Slot) Seat(int index)
    {
        var ring = 0;
        for (var left = index; ring < VisitorsPerRing.Length && (left -= VisitorsPerRing[ring]) > 0;) ring++;
        ring %= VisitorsPerRing.Length;
        for (var inner = 0; inner <= ring; inner++)
            if (index >= VisitorsPerRing[inner]) index -= VisitorsPerRing[inner];
        return (ring, index);
    }
}
