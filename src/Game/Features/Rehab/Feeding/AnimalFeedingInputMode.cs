/*
 * Carries one drag of a feeding bucket from start to clean-up. Start adds the bucket's trough, if
 * it has one, to the targets and listens for its charging; a fulfilled need of the patient or a
 * charged trough both end in Pour.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Rehab.Feeding;

/// <summary>Runs while the player brings a bucket to the patient that it is for, or to a trough, which is paid for at once.</summary>
public class AnimalFeedingInputMode(DragDropManager manager, object draggedObject, AnimalFeedingDragDropControl controle)
    : AnimalNeedInputMode(manager, draggedObject, controle, "hint_feeding_input_mode")
{
    private readonly FeedingTroughModule? trough = controle.Bucket.Trough;
    private MessageSubscriptionToken? troughToken;

    public override void Start()
    {
        // This comes before the base start, so that the trough is already among the targets when
        // that runs.
        if (trough?.Owner is { } thing) Targets.Add(thing);
        base.Start();
        // The filter lets through only the charging of this bucket's own trough; other troughs
        // don't tilt it.
        troughToken = Bus.Subscribe<TroughChargedMessage>(_ => Pour(), message => message.Trough == trough);
    }

    protected override NeedType GetNeedType() => NeedType.Food_Rehab;

    protected override void OnAnimalNeedFullfilled(AnimalNeedFulfilledMessage message) => Pour();

    protected override void CleanUp()
    {
        base.CleanUp();
        troughToken?.Dispose();
    }

    private void Pour()
    {
        Manager.Cursor?.Tilt(TiltTime);
        HideHint();
        // With the targets emptied first, the call after it has nothing left to point at.
        Targets.Clear();
        PointAtTargets();
    }
}
