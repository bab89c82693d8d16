/*
 * Runs a buying popup from its data to the purchase. ProcessData fills the card or icon, the
 * prices, the pager and the buttons; Buy closes the popup and then, by LockedState, purchases,
 * leads to more money or explains the lock. Subclasses say in Purchase how the item is bought, and
 * in OnBalanceChanged what a new balance alters. The prices shown rest on UnitPrice and the
 * pager's amount.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Shop.Buying;

/// <summary>The base of the popups that ask how many of an item the player wants. Each time it opens, it buys once at most.</summary>
public abstract class BaseBuyNotification<T> : AbstractNotification<T> where T : BuyItemNotificationData
{
    /// <summary>
    /// Serves both as the hint's type and as the key of its usual text, so changing it affects
    /// both.
    /// </summary>
    private const string HintType = "hint_buy";

    public ProductCardView ProductCardView = null!;

    /// <summary>Stands in place of the card for what is no product.</summary>
    public SceneObject ProductIconView = null!;

    public Image Icon = null!;
    public Text ItemName = null!, ItemDescription = null!, Hint = null!;
    public PriceDisplayConfig BaseBuyPrice = null!, TotalBuyPrice = null!;
    public AmountPager AmountPager = null!;
    public SceneObject Choice = null!;
    public Button BuyButton = null!, BuyLockedButton = null!;

    protected IShopItem Item => Data.Item;

    /// <summary>
    /// A price given with the data goes before the item's own. Null if there is neither, which the
    /// users of it have to allow for.
    /// </summary>
    protected IBasePrice? UnitPrice => Data.BasicPrice ?? Item.Price;

    /// <summary>How many the player can pay for.</summary>
    protected long Affordable => UnitPrice switch
    {
        null => 0,
        { Amount: 0 } => long.MaxValue,
        var price => Services.GetService<IBalanceProvider>().GetMaxPossibleBuyAmount(price),
    };

    /// <summary>From the middle of the canvas.</summary>
    protected Vector2 ButtonPlace => WorldGUIUtils.Element2UIPosition(BuyButton);

    /// <summary>Nothing but money may keep the player from buying.</summary>
    protected bool IsForSale => Data.LockedState is ShopItemLockedReason.Unlocked or ShopItemLockedReason.InsufficientBalance;

    /// <summary>The player finds there what he buys, and not among the parts, keys or packs.</summary>
    private bool WaitsInWarehouse => Item switch
    {
        ProductShopInfo sold => sold.ProductTemplate,
        ActionShopItem { First: AddProductAction gift } => Services.GetService<IProductManager>().FindTemplate(gift.ProductId),
        _ => null,
    } is { } product && WarehouseListing.Lists(product);

    /// <summary>The most that the player may choose.</summary>
    protected virtual long MaxAmount => Data.MaxBuyAmount;

    [Operation]
    public void Buy()
    {
        // Closing before anything else makes a second click end here, so one opening can't
        // purchase twice.
        if (!IsOpen) return;

        Close();
        if (Data.LockedState == ShopItemLockedReason.Unlocked) Purchase(AmountPager.CurrentAmount);
        else if (Data.LockedState == ShopItemLockedReason.InsufficientBalance) LeadToMoney();
        else LockExplanation.Show(Bus, Item, Data.LockedState);
    }

    [Operation]
    public virtual void RefreshTotalBuyPrice() =>
        TotalBuyPrice.Price = UnitPrice is { } price ? new PriceAmount(price, AmountPager.CurrentAmount) : null;

    /// <summary>
    /// Called by Buy after the popup has closed, and only for an Unlocked item.
    /// </summary>
    protected abstract void Purchase(int amount);

    /// <summary>
    /// Runs on every BalanceChanged. The base updates nothing by itself then, so limits and buttons
    /// that hang on the balance are up to the subclass.
    /// </summary>
    protected abstract void OnBalanceChanged();

    protected override void ProcessData(T data)
    {
        // Null either because the data doesn't ask for the product view or because the item is no
        // product; both use the plain icon, name and description.
        var product = data.UseProductView ? (Item as ProductShopInfo)?.ProductTemplate : null;
        (ProductCardView.Object.ActiveSelf, ProductIconView.ActiveSelf) = (product is not null, product is null);
        if (product is null)
        {
            Icon.ShowIcon(Item.GetIconName);
            (ItemName.Content, ItemDescription.Content) = (Item.Translation, Item.DescriptionTranslation);
        }
        else
        {
            ProductCardView.SetData(product);
            // Cleared after SetData, as the unit price has its own place in BaseBuyPrice.
            ProductCardView.PriceDisplayConfig.Price = null;
        }

        BaseBuyPrice.Price = UnitPrice;
        // Clamped before the cast, so that a huge long can't overflow: 5,000,000,000 becomes
        // int.MaxValue. A maximum of 0, as for a player who can't pay for one, becomes 1.
        AmountPager.Init(1, (int)Math.Clamp(MaxAmount, 1, int.MaxValue), 1);
        UpdateBuyButton();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<BalanceChanged>(_ => OnBalanceChanged());
        // Events can change what UnitPrice returns, so the single price and the total are both set
        // again.
        ListenTo<EventsChangedMessage>(_ =>
        {
            BaseBuyPrice.Price = UnitPrice;
            RefreshTotalBuyPrice();
        });
    }

    protected override void DeInit()
    {
        base.DeInit();
        Bus.Publish(new HideHintMessage(this, HintType));
    }

    /// <summary>
    /// Lack of money leaves the buy button in place, only in another style, because Buy then leads
    /// to money. Any other lock swaps it for the locked button and hides the choice of amount.
    /// </summary>
    protected void UpdateBuyButton()
    {
        (BuyButton.Object.ActiveSelf, BuyLockedButton.Object.ActiveSelf) = (IsForSale, !IsForSale);
        (Choice.ActiveSelf, Hint.Object.ActiveSelf) = (IsForSale, IsForSale && WaitsInWarehouse);
        var held = Item is ProductShopInfo && Services.GetService<IProductManager>().GetWarehouse().CountForZoo(Item.Id) > 0;
        Hint.Content = Loca.Get(held ? "hint_buy_another" : HintType);
        // LabelOf gives the reason for a lock; where it returns null, the usual buying text stands
        // in.
        BuyButton.Label = BuyLockedButton.Label = LockExplanation.LabelOf(Item, Data.LockedState) ?? Loca.Get("shop_buy");
        BuyButton.Style = Data.LockedState == ShopItemLockedReason.Unlocked ? Theme.Tones.Green : Theme.Tones.Cream;
    }

    private void LeadToMoney()
    {
        var shops = Services.GetService<IPaymentManager>().Shops;
        if (UnitPrice is not { } price) return;
        // Each shop is tried only for its own currency. If Open returns false, or the price is of
        // another kind, the alert at the end tells the player what he lacks.
        if (price is IPrice { Currency: Currency.Premium } && shops.Open(CurrencyShop.Premium)) return;
        if (price is IPrice { Currency: Currency.Default } && shops.Open(CurrencyShop.Bank)) return;

        var (balances, amount) = (Services.GetService<IBalanceProvider>(), AmountPager.CurrentAmount);
        Bus.Show(balances.ShowInsufficientAlert(price, amount, balances.HasSufficientBalance(price, amount)));
    }
}
