/*
 * Ties a dragged bucket to its own animal and enclosure for the shared dragging of needs, and lets
 * each drag run in an AnimalFeedingInputMode, which takes the trough from Bucket.
 */
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Rehab.Feeding;

/// <summary>What dragging a bucket does in the Animal Hospital.</summary>
public class AnimalFeedingDragDropControl(CareSession session, FeedingBucket bucket)
    : AnimalNeedControle(session, bucket.Animal, bucket, bucket.Enclosure)
{
    public FeedingBucket Bucket { get; } = bucket;

    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new AnimalFeedingInputMode(manager, draggedObject, this);
}
