/*
 * Hands VarietyInParksCondition the entity type and the search terms for enclosure objects,
 * optionally limited to one object type, which also picks the icon and the text.
 */
using System.ComponentModel;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Conditions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Enclosures;

/// <summary>Counts how many different troughs, water places, toys and shelters stand in the player's enclosures.</summary>
public class EnclosureObjectVarietyInParkCondition : VarietyInParksCondition<VOEnclosureObjectTemplate, VOEnclosureObject>
{
    [JsonProperty("enclosure_object_type")]
    public EnclosureObjectType? ObjectType { get; set; }

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override GameEntityType FittingEntityType => GameEntityTypeZaz.ENCLOSURE_OBJECTS;
    /// <summary>
    /// A null ObjectType turns into an empty string here, not into null.
    /// </summary>
    protected override Sought Sought => new(ParkTemplateId, Kind: $"{ObjectType}");

    /// <summary>
    /// Toys take their picture from ExpertIcon, other types and null from CategoryIcon; the rarity
    /// icon steps in when the chosen lookup gives null.
    /// </summary>
    protected override string IconName =>
        (ObjectType == EnclosureObjectType.Toy ? ExpertIcon(ObjectType) : CategoryIcon(ObjectType)) ?? "icon_achievement_rarity_expert";

    public override string GetTaskText() => Say(Key("task_enclosure_object_variety", ObjectType, "in_park_text"));

    public override void OnClick() => OpenShopForNew(ShopCategory.Enclosure);
}
