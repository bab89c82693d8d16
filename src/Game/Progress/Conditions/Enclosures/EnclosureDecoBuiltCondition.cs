/*
 * Follows the statistic of decorations built in enclosures, narrowed by the type of enclosure they
 * are meant for. That type also chooses the picture, the text and what a click offers.
 */
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Enclosures;

/// <summary>Counts the decorations that are placed in enclosures for the first time.</summary>
public class EnclosureDecoBuiltCondition : BaseBuiltCondition
{
    public EnclosureType? EnclosureType { get; set; }

    protected override string IconName => CategoryIcon(EnclosureType) ?? "icon_achievement_decoration_expert";

    public override string GetTaskText() => Say(Key("task_build_enclosure_deco", EnclosureType, "text"));

    /// <summary>
    /// These are built under a category of their own but looked for in the shop among the
    /// enclosures, so the two categories differ on purpose.
    /// </summary>
    public override void OnClick() => OpenWarehouseOrShop<VOEnclosureDecoTemplate>(
        ConstructionCategory.EnclosureDeco, deco => EnclosureType is null || deco.AllowedEnclosureType == EnclosureType,
        ShopCategory.Enclosure, CategoryOf(EnclosureType));

    protected override string GetFieldName() => Counters.EnclosureDecos($"{EnclosureType}");
}
