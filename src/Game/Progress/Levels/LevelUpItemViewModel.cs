using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Browsing;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>The cell of something that a level brings into the shop, or allows more of.</summary>
public sealed class LevelUpItemViewModel : ShopBaseViewModel
{
    private int level;

    public Text Limit = null!;
    public SceneObject LimitBase = null!, NewIcon = null!;

    /// <param name="item">Without one, the cell is hidden.</param>
    /// <param name="userLevel">The level that is shown.</param>
    public void SetData(IShopItem? item, int userLevel) => (level, Item) = (userLevel, item);

    public override void Refresh()
    {
        base.Refresh();
        Object.ActiveSelf = Item is not null;
        if (Item is not { } item) return;

        var (isNew, more) = (item.MinLevel == level, item.GetCurrentBuyLimit(level) - item.GetCurrentBuyLimit(level - 1));
        (NewIcon.ActiveSelf, LimitBase.ActiveSelf) = (isNew, !isNew && more > 0);
        Limit.Content = $"+{more}";
    }

    protected override IEnumerable<IBasePrice> GetPrices() => Item?.Price is { } price ? [price] : [];
}
