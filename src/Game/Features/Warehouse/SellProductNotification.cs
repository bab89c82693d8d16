/*
 * Fills a popup for one stack with its card, a pager for the amount and either an offer or a text
 * that nobody buys it. ProcessData starts it at an amount of 1, and each ProductsChangedMessage
 * fills it again or closes it once the stack is empty. OnAmountChanged works out the total price,
 * which Sell passes on to a yes/no question. The sale itself runs only in the callback given to
 * that question.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>Lets the player choose how many pieces of a stack he sells, and asks once more before they go.</summary>
public sealed class SellProductNotification : AbstractNotification<SellProductNotificationData>
{
    public ProductCardView CardView = null!;
    public AmountPager AmountPager = null!;
    public PriceDisplayConfig TotalPrice = null!;

    /// <summary>One of the two is there: some things nobody buys.</summary>
    public SceneObject Offer = null!;
    public Text NoOffer = null!;

    private IShopManager Shop => Services.GetService<IShopManager>();

    /// <summary>
    /// Null when the template carries no shop data. Then there is no total price, Sell does nothing
    /// and NoOffer is shown.
    /// </summary>
    private IShopItem? Item => Data.Product.ProductTemplate.GetExtensionData<IShopItem>();

    [Operation]
    public void OnAmountChanged() =>
        TotalPrice.Price = Item is { } item ? new PriceAmount(Shop.GetSellPrice(item, Data.Product.Id), AmountPager.CurrentAmount) : null;

    [Operation]
    public void Sell()
    {
        if (!IsOpen || Item is not { } item) return;
        // Read before Close, because the callback runs later and has to sell the amount and stack
        // chosen now, whatever the pager and Data hold by then.
        var (shop, stack, amount) = (Shop, Data.Product, AmountPager.CurrentAmount);
        var text = Loca.Get("sell_item_confirmation_text", "amount", $"{amount}", "name", stack.ProductTemplate.Translation);
        var question = new ShowTextMessageYesNo(
            this, text, Loca.Get("sell_item_confirmation_title"), ProductUtils.GetProductImageName(stack.ProductTemplate),
            _ => shop.SellItem(item, amount, stack.Id), [TotalPrice.Price!]);

        // The question has to wait for this popup to go.
        Close();
        Bus.Show(question);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        TotalPrice.CheckForSufficentBalance = false;
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<ProductsChangedMessage>(_ =>
        {
            // The chosen amount is cut to what is left: with 5 chosen and 3 remaining, the pager
            // starts again at 3.
            if (Data.Product.Count < 1) Close();
            else Show(Math.Min(AmountPager.CurrentAmount, Data.Product.Count));
        });
    }

    protected override void ProcessData(SellProductNotificationData data) => Show(amount: 1);

    private void Show(int amount)
    {
        CardView.SetData(Data.Product.ProductTemplate, Data.Product);
        // What it costs in the shop would be taken for what it brings.
        CardView.PriceDisplayConfig.Price = null;
        (Offer.ActiveSelf, NoOffer.Object.ActiveSelf) = (Item is not null, Item is null);
        // Things with a construction plan of the category NPC get their own name as the title and
        // a text of their own.
        var isGuest = Data.Product.ProductTemplate.GetExtensionData<IConstructionPlan>() is { Category: ConstructionCategory.NPC };
        if (isGuest) Frame.Title = Data.Product.ProductTemplate.Translation;
        NoOffer.Content = Loca.Get(isGuest ? "sell_guest_impossible" : "sell_product_impossible");
        AmountPager.Init(1, Data.Product.Count, amount);
    }
}
