/*
 * Carries one offered food from the panel into a drag. SetData fills it with the price and whom it
 * is for; DragControle later picks the drag's behaviour by the need of the session.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Features.Rehab.Feeding;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Needs.Feeding;

/// <summary>A bucket of one sort of food.</summary>
public class FeedingBucket : NeedDragContainer
{
    /// <summary>It is meant for the trough, not for the animals themselves.</summary>
    public bool IsTrough { get; set; }

    public FeedingTroughModule? Trough { get; set; }

    /// <summary>
    /// PriceOptionType.Free gives "bucket-free".
    /// </summary>
    public override string Icon => $"bucket-{PriceOption}".ToLowerInvariant();
    public override DragCursorType DragCursorType => DragCursorType.AnimalFeed;

    /// <summary>
    /// Session must be set by now. Food for patients gets its own control, any other need the one
    /// for enclosures.
    /// </summary>
    public override DragDropControle DragControle()
    {
        Object.Call("FeedingStarted", this);
        return Session!.Need == NeedType.Food_Rehab
            ? new AnimalFeedingDragDropControl(Session, this) : new FeedingDragDropControl(Session, this);
    }

    /// <summary>
    /// IsTrough and Trough belong together: FeedingInputMode takes its trough target from the one
    /// and leaves out the animals by the other.
    /// </summary>
    public void SetData(
        IBasePrice price, string bonusText, PriceOptionType priceOption, EnclosureDataProvider? enclosure, AnimalDataProvider? animal,
        bool isTrough, FeedingTroughModule? trough)
    {
        SetData(price, bonusText, priceOption, enclosure, animal);
        (IsTrough, Trough) = (isTrough, trough);
    }
}
