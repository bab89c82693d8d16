/*
 * Follows the statistic of built decorations, by sub type and park, and helps the player on when
 * the row is clicked. The click asks the warehouse and the shop with the same filter, Fits, so
 * both offer only what suits the sub type. Decorations of an event get a way of their own, since
 * they depend on whether that event runs.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Decorations;

/// <summary>Counts the decorations that are placed for the first time.</summary>
public class DecorationBuiltCondition : BaseBuiltCondition
{
    public DecorationSubType? SubType { get; set; }

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override string IconName => CategoryIcon(SubType) ?? "icon_category_decoration";
    protected override string? Region => ParkTemplateId;

    public override string GetTaskText() => Say(Key("task_build_decoration", SubType, "text"));

    public override void OnClick()
    {
        // All four tests must hold for the event's window; if one fails, the way goes to the
        // warehouse or the shop.
        var events = ServiceLocator.GetService<IEventManager>();
        // Its decorations are sold no longer, and he has none left: its window says so.
        if (SubType == DecorationSubType.Event && events.GetActiveEventTemplate<DecoEvent>() is { } hunt && !events.IsEventActive($"{hunt.Id}")
            && GetWarehouseProduct<VODecorationTemplate>(ConstructionCategory.Decoration, Fits) is null)
            events.GetEventWizard(hunt).OpenEventPopup();
        else OpenWarehouseOrShop<VODecorationTemplate>(ConstructionCategory.Decoration, Fits, ShopCategory.Decoration, CategoryOf(SubType));
    }

    protected override string GetFieldName() => Counters.Decorations($"{SubType}", ParkTemplateId);

    /// <summary>
    /// Without a sub type everything fits. One for an event must also name an event that is open,
    /// so leftovers of other events don't fit. ParkTemplateId isn't looked at.
    /// </summary>
    private bool Fits(VODecorationTemplate decoration) => SubType is null || (decoration.SubType == SubType
        && (SubType != DecorationSubType.Event
            || (decoration.EventInfo is { } info && ServiceLocator.GetService<IEventManager>().IsEventOpen($"{info.EventId}"))));
}
