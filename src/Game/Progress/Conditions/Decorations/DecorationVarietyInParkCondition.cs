/*
 * Tells VarietyInParksCondition which entities to look at and which decorations are sought, by sub
 * type and park. The counting of different ones is left to that base class.
 */
using System.ComponentModel;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Conditions;

namespace Halvorn.Fennic.Progress.Conditions.Decorations;

/// <summary>Counts how many different decorations the player has placed.</summary>
public class DecorationVarietyInParkCondition : VarietyInParksCondition<VODecorationTemplate, VODecoration>
{
    public DecorationSubType? SubType { get; set; }

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override GameEntityType FittingEntityType => GameEntityTypeZaz.DECORATIONS;
    /// <summary>
    /// The sub type is passed on as text, and both limits travel together in this one value.
    /// </summary>
    protected override Sought Sought => new(ParkTemplateId, Kind: $"{SubType}");
    protected override string IconName => CategoryIcon(SubType) ?? "icon_achievement_decoration_expert";

    public override string GetTaskText() => Say(Key("task_decoration_variety", SubType, "in_park_text"));

    /// <summary>
    /// Opens the shop at the category of the sub type; the park has no influence on what is shown.
    /// </summary>
    public override void OnClick() => OpenShopForNew(ShopCategory.Decoration, CategoryOf(SubType));
}
