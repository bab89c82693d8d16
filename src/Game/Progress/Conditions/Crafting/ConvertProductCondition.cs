using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Crafting;

/// <summary>Counts the products that are put together from parts.</summary>
public class ConvertProductCondition : StatisticChangedCondition
{
    /// <summary>That of the result.</summary>
    [ExcelField("items", "identifier", canBeNull: true), TypeConverter(typeof(ExcelFieldConverter))]
    public virtual string? ProductId { get; set; }

    /// <summary>How it shows itself when any product will do.</summary>
    protected virtual (string Text, string Icon) Unspecific => ("task_text_all_product_converted", "icon-puzzle");

    protected override string StatisticField => Counters.Converted(ProductId);
    protected override string IconName => PictureOf(FindProduct(ProductId)) ?? Unspecific.Icon;

    public override string GetTaskText() =>
        Given(ProductId) ? Say("task_complete_product_text", "identifier", NameOf(FindProduct(ProductId))) : Say(Unspecific.Text);

    public override void OnClick() => OpenParts();
}
