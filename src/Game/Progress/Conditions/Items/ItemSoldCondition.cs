/*
 * Follows the sales counter of one product, so StatisticChangedCondition does the listening and
 * adding up, and this class supplies only the counter's name and what the player sees.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Items;

/// <summary>Counts how many of one product the player sells.</summary>
public class ItemSoldCondition : StatisticChangedCondition
{
    /// <summary>That of the product.</summary>
    [ExcelField("items", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string ObjectId { get; set; } = "";

    protected override string StatisticField => Counters.Sold(ObjectId);
    /// <summary>
    /// ObjectId already names a product here, hence FindProduct and not ProductOf.
    /// </summary>
    protected override string? IconName => PictureOf(FindProduct(ObjectId));

    public override string GetTaskText() => Say("task_sell_item_text", "identifier", NameOf(FindProduct(ObjectId)));

    public override void OnClick() => ShowTip("tip_sell_deco");
}
