/*
 * Hands the care session and the dragged bucket to a new FeedingInputMode, which does the work of
 * the drag.
 */
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Needs.Feeding;

/// <summary>What dragging a bucket into an enclosure does.</summary>
public class FeedingDragDropControl(CareSession session, FeedingBucket bucket) : DragDropControle
{
    public CareSession Session => session;
    public FeedingBucket Bucket => bucket;
    /// <summary>
    /// Comes from the session, not the bucket; FeedingInputMode pays for the food in its name.
    /// </summary>
    public EnclosureDataProvider Enclosure => session.Enclosure;

    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new FeedingInputMode(manager, draggedObject, this);
}
