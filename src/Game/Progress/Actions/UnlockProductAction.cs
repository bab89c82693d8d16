/*
 * Unlocks a product through the warehouse, flags it as new in the shop and keeps the stack for the
 * report to the server.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Opens a product in the shop before the player has its level.</summary>
public class UnlockProductAction : VOAction
{
    private IUserProduct? stack;

    [ExcelField("items", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string ProductId { get; set; } = "";

    protected override string UnlockedId => ProductId;

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        stack = Warehouse.UnlockProduct(ProductId);
        // Products without shop data are unlocked all the same, but have no shop item to flag.
        if (stack.ProductTemplate.GetExtensionData<IShopItem>() is { } item)
            ServiceLocator.GetService<IShopManager>().ToggleNew(item, true);
    }

    /// <summary>
    /// Null until Execute has stored the stack.
    /// </summary>
    protected override void AddParams(Dictionary<string, object?> backendParams) => backendParams["user_product_id"] = stack?.Id;
}
