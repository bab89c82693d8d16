/*
 * Picks the tooltip for a shop card: products get the product tooltip, other items the shop's own
 * one. The card is searched for above this object on first use, and an empty card triggers
 * nothing.
 */
using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Features.Shop.ToolTips;

/// <summary>Tells about the item on a card of the shop, and calls "OnShopTooltipShown" above it.</summary>
public sealed class ShopItemToolTipTrigger : BaseToolTipTrigger
{
    public ShopItemViewModel Item { get => field ??= Object.FindAbove<ShopItemViewModel>()!; set; }

    protected override bool MayTrigger => Item.Item is not null;

    protected override void CreateToolTip(Vector2 position)
    {
        var item = Item.Item;
        ToolTipManager.Instance?.ShowToolTip(
            item is ProductShopInfo product
                ? new ProductToolTipConfig(product.ProductTemplate, this) : new ShopItemToolTipConfig(Item, this),
            position);
        // Called even when there is no tooltip manager, since only the showing is conditional.
        Object.Call("OnShopTooltipShown", item);
    }
}
