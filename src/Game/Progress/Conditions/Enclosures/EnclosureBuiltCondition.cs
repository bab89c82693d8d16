/*
 * Follows the statistic of built enclosures, for one type or for all. The type also decides the
 * picture, the text and what a click offers.
 */
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Enclosures;

/// <summary>Counts the enclosures that are placed for the first time.</summary>
public class EnclosureBuiltCondition : BaseBuiltCondition
{
    public EnclosureType? SubType { get; set; }

    protected override string IconName => ExpertIcon(SubType) ?? "icon_achievement_grass";

    public override string GetTaskText() => Say(Key("task_build_enclosure", SubType, "text"));

    /// <summary>
    /// The filter and the shop category both come from SubType, so they have to change together;
    /// without a type every enclosure will do.
    /// </summary>
    public override void OnClick() => OpenWarehouseOrShop<VOEnclosureTemplate>(
        ConstructionCategory.Enclosure, enclosure => SubType is null || enclosure.Type == SubType,
        ShopCategory.Enclosure, CategoryOf(SubType));

    protected override string GetFieldName() => Counters.Enclosures($"{SubType}");
}
