/*
 * Counts stamps in the account's ExtendedCount, turns a full card into a coin and looks up what
 * coins can buy. New stamps go through Stamp, which runs the grant command; that command calls
 * back into RemoveStamp to clear the paid card. The shop side rests on FindStampOffer, which both
 * the exchange and the product source ask.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.PremiumAccount.Stamps;
using Halvorn.Fennic.Rules.PremiumAccount;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount;

// The stamp card, its coins, and what there is for them.
public sealed partial class PremiumAccountManager : IStampExchange, IProductSource
{
    public IReadOnlyList<IPremiumAccountStampTemplate> GetPremiumAccountStampTemplates() => templates.StampTemplates;

    public int GetExtensionCount() => account.ExtendedCount;

    public void AddStamp(int amount)
    {
        if (Stamp(amount)) ShowFullCard();
    }

    /// <summary>
    /// The count stops at zero: taking 10 from 7 leaves 0, not -3.
    /// </summary>
    public void RemoveStamp(int amount) => account.ExtendedCount = Math.Max(0, account.ExtendedCount - amount);

    public void ShowStampNotification(int amountToAdd)
    {
        // The old count must be read before Stamp adds to it and perhaps clears a card, because
        // the popup gets the start and the added amount separately.
        var before = account.ExtendedCount;
        // With 0 the popup only shows the card: nothing is added and no coin can be granted. That
        // is how it is reopened after the extension window.
        var isFull = amountToAdd > 0 && Stamp(amountToAdd);
        Bus.Show(new ShowPopupMessage(
            this, typeof(StampNotification),
            [new(Loca.Get("btn_extend_pma"), _ => ShowExtensionWindow(() => ShowStampNotification(0)))],
            new StampNotificationData { CurrentStamps = before, AddedStamps = amountToAdd, OnFull = isFull ? ShowFullCard : null }));
    }

    /// <summary>
    /// Flattens the tiers into one offer per product. If several tiers list the same product, the
    /// last one in template order wins, with its tier and price.
    /// </summary>
    public StampOffer? FindStampOffer(string productId) => templates.StampTemplates
        .SelectMany(static template => template.Products, static (template, product) =>
            new StampOffer(product.ProductId, template.PremiumTierId, product.Price))
        .LastOrDefault(offer => offer.ProductId == productId);

    public bool ExchangeStampCoins(IShopItem item, int amount)
    {
        if (FindStampOffer($"{item.Id}") is not { } offer) return false;
        var command = new ExchangeStampCoinsCommand(offer, amount);
        command.Execute();
        // The command may refuse, for instance for lack of coins, so the caller is told whether it
        // really ran.
        return command.Executed;
    }

    public bool Offers(IProductTemplate product) => FindStampOffer($"{product.Id}") is not null;

    public void Open(IProductTemplate product) => ShowStampNotification(0);

    /// <returns>The card was full. One call pays for one card at the most.</returns>
    private bool Stamp(int amount)
    {
        // The stamps have to be on the account before the command runs, since it takes a card's
        // worth off this same count.
        account.ExtendedCount += amount;
        if (!StampCard.IsFull(account.ExtendedCount)) return false;
        new GrantStamptCurrencyCommand(this).Execute();
        return true;
    }

    private void ShowFullCard() => Bus.Show(new ShowPopupMessage(
        this, typeof(StampCardCompleteNotification), [new(Loca.Get("alert_button_great"), null)], new StampCardCompleteNotificationData()));
}
