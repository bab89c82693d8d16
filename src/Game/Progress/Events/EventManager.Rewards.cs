/*
 * Makes EventManager a provider of shop items, so that the rewards of currency events are bought
 * through the common shop. InitializeSelf registers it with the shop manager and registers
 * OpenCurrencyShop with the payment shops.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Progress.Events.CurrencyOffers;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events;

/// <content>Brings what can be bought with the currency of events into the shop.</content>
public partial class EventManager : IShopItemProvider
{
    /// <summary>
    /// Looks only at events the player has joined, whereas GetShopItems lists the rewards of all
    /// templates, joined or not.
    /// </summary>
    private ICurrencyCollectionEvent? CurrencyEvent =>
        CurrentTemplates.OfType<ICurrencyCollectionEvent>().FirstOrDefault(static each => each.ShopItems.Any());

    public IEnumerable<IShopItem> GetShopItems() =>
        Templates.OfType<ICurrencyCollectionEvent>().SelectMany(static hunt => hunt.Rewards);

    public BuyItemCommand GetBuyCommand(IShopItem item, int amount, IPrice? modifiedPrice) =>
        new BuyEventRewardCommand((VOEventRewardTemplate)item, amount, modifiedPrice);

    public SellItemCommand GetSellCommand(IShopItem item, int amount, MongoId userItemId) => throw new NotImplementedException();

    public IBasePrice GetSellPrice(IShopItem item, MongoId? userItemId) => throw new NotImplementedException();

    /// <summary>
    /// A reward without an entry in EventShop has been bought 0 times.
    /// </summary>
    public int GetBuyAmount(IShopItem item) => (int)(EventShop.Find(bought => bought.RewardId == item.Id.Value)?.BuyAmount ?? 0);

    public EntityConstructionControl? GetConstructionControle(IShopItem item, bool buyItem) => throw new NotImplementedException();

    public bool ToggleNew(IShopItem item, bool isNew) => false;

    /// <summary>
    /// Needs a CurrencyEvent; the condition registered beside it in InitializeSelf asks for just
    /// that.
    /// </summary>
    private void OpenCurrencyShop() => Bus.Publish(new Navigate(
        this, typeof(EventShopWindow), mode: WindowMode.ShowOverlay | WindowMode.ShowBalance,
        windowAction: new EventShopWindowAction(CurrencyEvent!)));
}
