/*
 * Ties the count of built things to one ObjectId, which GetFieldName hands to the base class,
 * while icon, text and click first turn that same id into its product.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;

namespace Halvorn.Fennic.Progress.Conditions.Items;

/// <summary>Counts the things of one template that are placed for the first time.</summary>
public class ItemBuiltCondition : BaseBuiltCondition
{
    [ExcelField("items", "object_id [dont_import]", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string ObjectId { get; set; } = "";

    protected override string? IconName => PictureOf(ProductOf(ObjectId));

    public override string GetTaskText() => Say("task_build_object_text", "identifier", NameOf(ProductOf(ObjectId)));

    public override void OnClick() => OpenWarehouseOrShop(ProductOf(ObjectId));

    /// <summary>
    /// The bare template id serves as the field name.
    /// </summary>
    protected override string GetFieldName() => ObjectId;
}
