/*
 * Shows the product tooltip for the level-up entry it sits beneath. MayTrigger lets only products
 * through, which the cast in CreateToolTip relies on.
 */
using System.Numerics;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Features.Shop.ToolTips;

/// <summary>Tells about a product that a new level has brought.</summary>
public sealed class LevelUpItemToolTipTrigger : BaseToolTipTrigger
{
    /// <summary>
    /// Searched for above this object on first reading and then kept, unless it was set beforehand.
    /// </summary>
    public ShopBaseViewModel LevelUpItem { get => field ??= Object.FindAbove<ShopBaseViewModel>()!; set; }

    protected override bool MayTrigger => LevelUpItem.Item is ProductShopInfo;

    protected override void CreateToolTip(Vector2 position) => ToolTipManager.Instance?.ShowToolTip(
        new ProductToolTipConfig(((ProductShopInfo)LevelUpItem.Item!).ProductTemplate, this), position);
}
