using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;

namespace Halvorn.Fennic.Progress.Conditions.Crafting;

/// <summary>Counts the products that are put together from parts, in the words of a daily task.</summary>
public class ProductCompletedCondition : ConvertProductCondition
{
    [ExcelField("items", "product_id [dont_import]", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public override string? ProductId { get => base.ProductId; set => base.ProductId = value; }

    protected override (string Text, string Icon) Unspecific => ("task_complete_any_product_text", "icon_complete_parts");
}
