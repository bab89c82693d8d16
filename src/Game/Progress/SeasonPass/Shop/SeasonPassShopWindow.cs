/*
 * Lists the season's products in four sections and leads from a card to the popup that sells it.
 * Init clears the selection and draws the balance and the lists. SelectItem marks the product and
 * redraws, then either shows an alert or lets ParkQuestion decide whether the popup opens. The
 * popup gets Refresh as its callback, so the limits on the cards are drawn anew after buying.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.SeasonPass.Track;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>Sells things for the points of the season, in sections that say how long they will be there.</summary>
public sealed class SeasonPassShopWindow : BaseWindow
{
    private VOSeasonPassShopProduct? selected;

    public ListConfig AllSeasons = null!, OneSeasonLeft = null!, TwoSeasonsLeft = null!, ThreeSeasonsLeft = null!;
    public Text CurrencyDisplay = null!;

    private IBalanceProvider Balances => Services.GetService<IBalanceProvider>();

    [Operation]
    public void SelectItem(VOSeasonPassShopProduct product)
    {
        selected = product;
        Refresh();
        var price = new VOPrice(product.Price, Currency.Season_pass);
        // This asks about a single piece, and the popup checks again for the chosen amount. The
        // pattern keeps the reason in failure for the alert.
        if (Balances.HasSufficientBalance(price) is not PaymentFailure.None and var failure)
            Bus.Show(Balances.ShowInsufficientAlert(price, 1, failure));
        else
            ParkQuestion.Ask(product.Actions, () => Bus.Show(new ShowPopupMessage(
                this, typeof(BuySeasonPassShopItemNotification), null, new BuySeasonPassShopItemNotificationData(product, Refresh))));
    }

    [Operation]
    public void ShowBuySeasonPassCurrencyNotification() =>
        Services.GetService<IPaymentManager>().Shops.Open(CurrencyShop.Feather);

    public override void OnClosed()
    {
        base.OnClosed();
        Bus.Publish(new Navigate(this, typeof(SeasonPassWindow)));
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<CurrencyChangedMessage>(message =>
        {
            if (message.Currency == Currency.Season_pass) ShowCurrency();
        });
        Services.GetService<IStatistics>().Raise(Tallies.WindowOpened("season_pass_shop"));
        // Before the lists are drawn, so that no card starts out marked.
        selected = null;
        ShowCurrency();
        Refresh();
    }

    private void ShowCurrency() => CurrencyDisplay.Content = StringUtils.FormatNumber(Balances.GetBalance(Currency.Season_pass));

    private void Refresh()
    {
        var products = Services.GetService<ISeasonPassManager>().SeasonPassTemplate?.ShopProducts;
        Show(AllSeasons, products?.SeasonsAll);
        Show(OneSeasonLeft, products?.SeasonsLeft1);
        Show(TwoSeasonsLeft, products?.SeasonsLeft2);
        Show(ThreeSeasonsLeft, products?.SeasonsLeft3);
    }

    private void Show(ListConfig section, List<VOSeasonPassShopProduct>? products)
    {
        // The pattern needs at least one product, so a section that is null or empty hides the
        // whole panel around its list.
        section.Object.FindAbove<Panel>()!.Object.ActiveSelf = products is [_, ..];
        // Products are compared by reference, so the marked card is the one that holds the very
        // object passed to SelectItem.
        section.Show(
            products ?? [], (SeasonPassShopItem card, VOSeasonPassShopProduct product) => card.SetData(product, product == selected));
    }
}
