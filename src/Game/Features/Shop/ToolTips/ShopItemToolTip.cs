/*
 * Fills the basic tooltip display for a shop item by serving as its info provider: SetData hands
 * over this view, whose properties read the item from the current data. The item must therefore be
 * present.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Features.Shop.ToolTips;

/// <summary>Says what an item is, what it costs and why it can't be had.</summary>
public sealed class ShopItemToolTip : BaseToolTipView<ShopItemToolTipConfig>, IBasicToolTipInfoProvider
{
    public BasicToolTipInfo InfoDisplay = null!;

    public string Title => Item.Translation;
    public string Description => Item.DescriptionTranslation;
    public IBasePrice? Price => Item.Price;

    /// <summary>
    /// A level lock is named first. The balance is asked only for an unlocked item with a price,
    /// and its failure picks the text; other locks give no message.
    /// </summary>
    public string? ErrorMessage => Data.Item switch
    {
        { LockedReason: ShopItemLockedReason.MinLevel } => Loca.Get("shop_item_locked_min_level", "level", $"{Item.MinLevel}"),
        { Locked: false } when Price is { } price
            && ServiceLocator.GetService<IBalanceProvider>().HasSufficientBalance(price) is not PaymentFailure.None and var failure =>
            Loca.Get($"payment_failure_message_{failure}"),
        _ => null,
    };

    private IShopItem Item => Data.Item.Item!;

    protected override void SetData(ShopItemToolTipConfig data) => InfoDisplay.Data = this;
}
