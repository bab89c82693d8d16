/*
 * Runs the stamp shop popup, where the player picks a product and goes on to choose how many. A
 * click on a product stores it and redraws the rows, which alone enables the accept button.
 * Accepting looks up the offer, works out how many the coins allow and opens the buying popup.
 * Closing, in whichever way, brings back the stamp card.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Buying;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>The stamp shop: one row for each tier, from which the player takes a product.</summary>
public sealed class StampChooseAnimalNotification : AbstractNotification<StampChooseAnimalNotificationData>
{
    /// <summary>
    /// Null means nothing is picked yet, and keeps the accept button disabled. ProcessData clears
    /// it so that a choice doesn't outlive new data.
    /// </summary>
    private IProductTemplate? chosen;

    public ListConfig ChooseAnimalConfig = null!;
    public Button AcceptButton = null!;
    public Text DescriptionText = null!, StampAmount = null!;

    private IPremiumAccountManager Premium => Services.GetService<IPremiumAccountManager>();
    private IBalanceProvider Balances => Services.GetService<IBalanceProvider>();

    [Operation]
    public void OnProductClicked(IProductTemplate product)
    {
        chosen = product;
        // The rows get the choice only when filled, so they must be shown again to move the mark.
        ShowRows();
    }

    /// <summary>How many it is to be is asked next.</summary>
    [Operation]
    public void OnAcceptButtonClicked()
    {
        // A click may come after closing or without a choice, and a product without an offer has
        // no price to ask for.
        if (!IsOpen || chosen is null || Premium.FindStampOffer($"{chosen.Id}") is not { } offer) return;
        // Card packs are had nowhere else, so the shop doesn't know them.
        var item = Services.GetService<IShopManager>().GetItem(chosen.Id, ignorePark: true)
            ?? new ProductShopInfo { ProductTemplate = chosen };
        // Whole division: 7 coins at 3 each allow 2 pieces. A price of 0 coins would divide by
        // zero, so it counts as none and the popup opens locked.
        var most = offer.Coins == 0 ? 0 : Balances.GetBalance(Currency.Stamp) / offer.Coins;
        Bus.Show(new ShowPopupMessage(this, typeof(BuyStampProductNotification), null, new BuyStampProductNotificationData(item)
        {
            Title = Loca.Get("buy_item_popup_how_many"), BasicPrice = offer.Price, MaxBuyAmount = most,
            LockedState = most == 0 ? ShopItemLockedReason.InsufficientBalance : ShopItemLockedReason.Unlocked,
        }));
        // Goes through the override below, so the stamp card is asked for as well, after the
        // buying popup.
        Close();
    }

    /// <summary>The player is back at his card.</summary>
    public override void Close()
    {
        // Keeps a second call from showing the stamp card twice.
        if (!IsOpen) return;
        base.Close();
        Premium.ShowStampNotification(0);
    }

    protected override void ProcessData(StampChooseAnimalNotificationData data)
    {
        chosen = null;
        DescriptionText.Content = Loca.Get("popup_pma_stamps_choose_animal_desc_redeem_new");
        // Those who may only look get no accept button at all, rather than a disabled one.
        AcceptButton.Object.ActiveSelf = data.IsCollectible;
        ShowRows();
    }

    protected override void Init()
    {
        base.Init();
        // Coins can change while the popup is open, and with them the number shown and what is
        // affordable in each row.
        ListenTo<CurrencyChangedMessage>(message =>
        {
            if (message.Currency == Currency.Stamp) ShowRows();
        });
    }

    private void ShowRows()
    {
        StampAmount.Content = Balances.GetBalance(Currency.Stamp).ToString(CultureInfo.CurrentCulture);
        AcceptButton.Interactable = chosen is not null;
        ChooseAnimalConfig.Show(Data.StampTemplates, (StampChooseAnimalViewModel row, IPremiumAccountStampTemplate template) =>
            row.SetData(template, Data.IsCollectible, chosen));
    }
}
