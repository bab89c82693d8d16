/*
 * Runs one drag of a bucket. Start listens for the trough and collects the targets; each meal or
 * filling then goes through Pour, which tilts the cursor and collects them anew. CommitInternal
 * pays for the animals' food and closes the panel, and CleanUp ends the listening.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Needs.Feeding;

/// <summary>Runs while the player brings a bucket to each hungry animal of an enclosure, or to its trough.</summary>
public class FeedingInputMode(DragDropManager manager, object draggedObject, FeedingDragDropControl controle)
    : CareDragMode(manager, draggedObject, controle, controle.Session, "hint_feeding_input_mode")
{
    private readonly FeedingBucket bucket = controle.Bucket;
    private MessageSubscriptionToken? troughToken;

    public override void Start()
    {
        base.Start();
        troughToken = Bus.Subscribe<TroughChargedMessage>(_ => Pour(), message => message.Trough == bucket.Trough);
        UpdateHighlights();
    }

    protected override void OnAnimalNeedFullfilled(AnimalNeedFulfilledMessage message) => Pour();

    protected override void OnCellChanged(Cell? cell) => Lure(EnclosureStageModule.PlayerTracker);

    /// <summary>A trough has been paid for when it was filled.</summary>
    protected override void CommitInternal()
    {
        var payments = ServiceLocator.GetService<IPaymentManager>();
        // One payment covers the whole enclosure, and only once somebody was served and no target
        // is left. With three hungry animals of which two were fed, Targets still holds one, so no
        // request goes out.
        if (Session.Served.Count > 0 && Targets.Count == 0)
            payments.ExecuteRequest(new FeedEnclosureRequest(bucket.Price, controle.Enclosure, bucket.PriceOption));
        Bus.Publish(new ToggleFeedingUIMessage(this, visible: false, controle.Enclosure, bucket.IsTrough));
    }

    protected override void CleanUp()
    {
        base.CleanUp();
        // Without this the bus would go on calling Pour after the drag has ended.
        troughToken?.Dispose();
    }

    private void Pour()
    {
        Manager.Cursor?.Tilt(TiltTime);
        HideHint();
        UpdateHighlights();
    }

    private void UpdateHighlights()
    {
        // Built anew from the present state each time, so whoever has been fed drops out and the
        // payment check sees a true count.
        Targets.Clear();
        // Counts only while it has less than one charge, so a filled trough is no target.
        if (bucket.Trough is { Charges: < 1, Owner: { } trough }) Targets.Add(trough);
        foreach (var animal in Session.Residents)
            if (!bucket.IsTrough && animal.Data.ActiveNeeds.GetValueOrDefault(NeedType.Food)) Targets.Add(animal.Owner);
        PointAtTargets();
    }
}
