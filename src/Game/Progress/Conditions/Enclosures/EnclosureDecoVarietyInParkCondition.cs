/*
 * Supplies the entity type, search terms, icon and text with which VarietyInParksCondition
 * measures the variety of enclosure decorations; the counting itself is left to that base.
 */
using System.ComponentModel;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Conditions;

namespace Halvorn.Fennic.Progress.Conditions.Enclosures;

/// <summary>Counts how many different decorations stand in the player's enclosures.</summary>
public class EnclosureDecoVarietyInParkCondition : VarietyInParksCondition<VOEnclosureDecoTemplate, VOEnclosureDeco>
{
    /// <summary>
    /// Null is allowed, and the value passes into Sought as it is, without a check here.
    /// </summary>
    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override GameEntityType FittingEntityType => GameEntityTypeZaz.ENCLOSURE_DECO;
    protected override Sought Sought => new(ParkTemplateId);
    protected override string IconName => "icon_deco_enclosure";

    public override string GetTaskText() => Say("task_enclosure_deco_variety_in_park_text");

    public override void OnClick() => OpenShopForNew(ShopCategory.Enclosure);
}
