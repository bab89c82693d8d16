/*
 * Leaves the counting to its base class, which learns through Sought which template in which park
 * to look for, and shows the product of that template to the player.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Conditions;

namespace Halvorn.Fennic.Progress.Conditions.Items;

/// <summary>Counts the things of one template that stand in the player's parks.</summary>
public class ItemInParkCondition : CountInParksCondition<VOParkObject>
{
    [ExcelField("items", "object_id [dont_import]", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string ObjectId { get; set; } = "";

    /// <summary>
    /// Made anew at each reading, so it follows ParkTemplateId and ObjectId as they are set.
    /// </summary>
    protected override Sought Sought => new(ParkTemplateId, ObjectId);
    protected override string? IconName => PictureOf(ProductOf(ObjectId));

    public override string GetTaskText() => Say("task_item_in_park_text", "item", NameOf(ProductOf(ObjectId)));

    public override void OnClick() => OpenWarehouseOrShop(ProductOf(ObjectId));
}
