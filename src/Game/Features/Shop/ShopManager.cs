/*
 * Joins the items of all registered providers into one shop and passes each purchase, sale, price
 * question and construction request to the provider of the item's type. Providers are registered
 * by type, and their items are collected on first use and cached until a provider comes or goes.
 * Initialization subscribes to level, event and user data messages, restores the saved "new" marks
 * and sets the discounts. Afterwards those messages keep marks and discounts up to date, and
 * changed marks are written to the preferences and announced.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Shop;

/// <inheritdoc cref="IShopManager"/>
public sealed class ShopManager(IMessageBus messageBus, IPaymentManager paymentManager) : InitializableService(messageBus), IShopManager
{
    /// <summary>
    /// Holds the ids of the marked items, joined by commas in AnnounceNewItems and split again in
    /// InitializeSelf, so an id must not contain a comma.
    /// </summary>
    public const string PREFS_NEW_ITEMS = "new_shop_items";

    /// <summary>
    /// The order of registration is the order in which items are listed, and decides which one
    /// GetItem finds first. Looking up a type that has no provider throws.
    /// </summary>
    private readonly OrderedDictionary<ShopItemType, IShopItemProvider> providers = [];
    /// <summary>
    /// Empty means not collected yet. Whatever changes the set of providers must empty it, or the
    /// old items would go on being listed.
    /// </summary>
    private List<IShopItem> cachedItems = [];

    public override int PriorityNum => 9;

    private static Preferences Preferences => World.Current.System<Preferences>();

    public void RegisterShopItemProvider(IShopItemProvider provider, ShopItemType type)
    {
        // The first provider of a type stays in place; a second one is refused with an exception.
        if (!providers.TryAdd(type, provider))
            throw new InvalidOperationException($"Tried to register second price validator for price type: {type}");
        cachedItems = [];
        // Before initialization this can wait, because InitializeSelf sets the discounts itself.
        if (IsInitialized) UpdateDiscounts();
    }

    public void DeregisterShopItemProvider(IShopItemProvider provider, ShopItemType type)
    {
        providers.Remove(type);
        cachedItems = [];
    }

    /// <summary>
    /// Only products are tied to park types; other items pass in every park. The query is lazy, so
    /// the current park is read while it is enumerated.
    /// </summary>
    public IEnumerable<IShopItem> GetItems(bool ignorePark) => GetItemsUnfiltered().Where(item =>
        ignorePark || item is not ProductShopInfo product || product.ProductTemplate.ParkTypes.Contains(BaseParkManager.CurrentParkType));

    public IReadOnlyList<IShopItem> GetItemsUnfiltered()
    {
        if (cachedItems.Count == 0) cachedItems = [.. providers.Values.SelectMany(static provider => provider.GetShopItems())];
        return cachedItems;
    }

    public IShopItem? GetItem(MongoId id, bool ignorePark) => GetItems(ignorePark).FirstOrDefault(item => item.Id == id);

    public void BuyItem(
        IShopItem item, int amount, IPrice? modifiedPrice, BuyHandledCallback? onBuyHandled, bool showConfirmation, string? customText)
    {
        var command = providers[item.Type].GetBuyCommand(item, amount, modifiedPrice);
        // Buys at once if the caller wants no question, if no price is selected, or if the
        // selected price needs no confirmation.
        if (!showConfirmation || command.SelectedPrice is not { UserConfirmationRequired: true })
        {
            var bought = paymentManager.ExecuteRequest(command);
            if (bought) Bus.Publish(new ShopItemBoughtMessage(this, item, amount));
            onBuyHandled?.Invoke(bought);
            return;
        }

        // Keeps the popup's closing from reporting a refusal after the player has confirmed.
        // Confirm sets it before paying, so the callback then gets the result of the payment and
        // not a further false.
        var handled = false;
        var question = customText ?? Loca.Get("buy_shop_item_content", "item", item.Translation, "amount", $"{amount}");
        command.ShowConfirmationPopup(Loca.Get("buy_shop_item_title"), question, _ => Confirm(), item.Skin, onClose: () =>
        {
            if (!handled) onBuyHandled?.Invoke(false);
        });

        void Confirm()
        {
            handled = true;
            var bought = paymentManager.ExecuteRequest(command);
            onBuyHandled?.Invoke(bought);
            if (bought) Bus.Publish(new ShopItemBoughtMessage(this, item, amount));
        }
    }

    /// <summary>
    /// Runs the command directly and not through the payment manager, since a sale pays coins out
    /// and has no price to settle.
    /// </summary>
    public void SellItem(IShopItem item, int amount, MongoId userItemId) =>
        providers[item.Type].GetSellCommand(item, amount, userItemId).Execute();

    public IBasePrice GetSellPrice(IShopItem item, MongoId? userItemId) => providers[item.Type].GetSellPrice(item, userItemId);

    public int GetBuyAmount(IShopItem item) => providers[item.Type].GetBuyAmount(item);

    public EntityConstructionControl? GetConstructionControle(IShopItem item, bool buyItem) =>
        providers[item.Type].GetConstructionControle(item, buyItem);

    public void ToggleNew(IShopItem item, bool isNew)
    {
        // The provider's answer decides whether the marks are saved and announced.
        if (providers[item.Type].ToggleNew(item, isNew)) AnnounceNewItems();
    }

    public void OpenShop(ShopWindowAction? windowAction) => FeatureLocks.Enter(this, UnlockableFeature.Shop, () => Bus.Publish(new Navigate(
        this, typeof(ShopWindow), mode: WindowMode.ShowBalance | WindowMode.ShowAdvisor,
        windowAction: windowAction ?? new ShopWindowAction())));

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<LevelUp>(OnLevelUp));
        AddSubscribtionForCleanup(Bus.Subscribe<EventsChangedMessage>(_ => UpdateDiscounts()));
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(_ => UpdateDiscounts()));

        var marked = Preferences.Text(PREFS_NEW_ITEMS).Split(',').ToHashSet();
        // Goes to the provider and not through this class's own ToggleNew, so restoring the marks
        // does not save and announce them again for each item.
        foreach (var item in GetItemsUnfiltered().Where(item => marked.Contains($"{item.Id}"))) providers[item.Type].ToggleNew(item, true);
        // The player's record, with the events that are running, has come before the shop opens.
        UpdateDiscounts();
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => cachedItems = [];

    /// <summary>Always from the usual price, so that it stays the server's when an event changes its mind.</summary>
    private void UpdateDiscounts()
    {
        var modifiers = ModifierProvider.Current;
        foreach (var item in GetItemsUnfiltered())
        {
            var percent = modifiers.ShopItem(item.Categories.Select(static category => category.ToString()));
            // Null is handed over too when no modifier applies, so an item whose event has ended
            // does not keep its earlier discount.
            item.SetDiscount(percent is null ? null : item.BasePrice?.Less(percent));
        }
    }

    private void OnLevelUp(LevelUp message)
    {
        foreach (var item in GetItems(ignorePark: false))
        {
            // The old level is excluded and the new one included: going from 4 to 6 opens items of
            // level 5 and 6, but not those of 4 or 7. A jump over several levels therefore misses
            // none.
            var opened = item.MinLevel > message.OldLevel && item.MinLevel <= message.NewLevel.Level;
            // Products without a category, or that must be unlocked separately, get no mark from a
            // level alone.
            if (opened && item is ProductShopInfo { Categories.Count: > 0, UnlockRequired: false })
                providers[item.Type].ToggleNew(item, true);
        }

        // Once after the loop, so that many opened items cause a single save and message.
        AnnounceNewItems();
    }

    /// <summary>The marks of other parks are kept as well.</summary>
    private void AnnounceNewItems()
    {
        Preferences.Set(PREFS_NEW_ITEMS, string.Join(',', GetItemsUnfiltered().Where(static item => item.IsNew).Select(item => item.Id)));
        Preferences.Save();
        Bus.Publish(new NewShopItemsMessage(this));
    }
}
