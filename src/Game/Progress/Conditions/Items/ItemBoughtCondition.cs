using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Progress.Conditions.Items;

/// <summary>Counts how many of one product the player has bought. What he sells again counts no longer.</summary>
public class ItemBoughtCondition : VOTaskCondition
{
    [ExcelField("items", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string ProductId { get; set; } = "";

    protected override string? IconName => PictureOf(FindProduct(ProductId));

    public override string GetTaskText() => Say("task_item_bought_text", "product", NameOf(FindProduct(ProductId)));

    public override void OnClick() => OpenShopAt(FindProduct(ProductId));

    protected override void Init() => RefreshOn<ProductsChangedMessage>();

    protected override long CalcProgress() => Warehouse.GetProduct(ProductId)?.BuyCount ?? 0;
}
