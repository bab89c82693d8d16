using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Sees to it that the player may buy some more of a product, as a task needs it.</summary>
public class EnsureProductBuyableAction : VOAction
{
    [ExcelField("items", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string ProductId { get; set; } = "";

    public uint Amount { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        if (Warehouse.GetProduct(ProductId) is not { } plain || plain.ProductTemplate.GetExtensionData<IShopItem>() is not { } item) return;
        plain.BuyCount = RewardAmounts.BuyCountLeavingRoom(plain.BuyCount, item.GetCurrentBuyLimit(LevelOf(globalActionParams)), Amount);
    }
}
