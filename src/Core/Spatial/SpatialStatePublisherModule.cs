using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Core.Spatial;

/// <summary>Tells everyone on the message bus when its entity moves, turns or changes its shape.</summary>
public sealed class SpatialStatePublisherModule(IMessageBus messageBus)
    : InstanceCounted<SpatialStatePublisherModule>, IGameEntityModule, ISpatialStateListener
{
    /// <summary>The last one, once all have heard it.</summary>
    private EntityMovedMessage? spare;

    public GameEntity Owner { get; set; } = null!;

    public void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells)
    {
        var message = spare ?? new(this, Owner, old, @new, oldOccupiedCells);
        (spare, message.Old, message.New, message.OldOccupiedCells) = (null, old, @new, oldOccupiedCells);
        messageBus.Publish(message);
        spare = message;
    }

    public void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation) =>
        messageBus.Publish(new EntityRotatedMessage(this, Owner, oldOccupiedCells));

    public void OnDeformed(IEnumerable<Cell> oldOccupiedCells) =>
        messageBus.Publish(new EntityDeformedMessage(this, Owner, oldOccupiedCells));
}
