/*
 * Turns a lock reason into a popup, and the popup's button into a way to the product. Show picks
 * the text key, the tokens and perhaps a button label, and sends them over the bus as one message.
 * With a label, the button calls Go, which may first offer a journey to another park and otherwise
 * opens a window, an event's popup or the registered source. Sources are looked up by reason at
 * each call.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Items.Locks;

/// <summary>Tells the player where a product is to be had, with a button that leads there.</summary>
internal sealed class ProductLockPopups(
    IMessageBus bus, IProductManager products, IReadOnlyDictionary<ProductLockReason, IProductSource> sources)
{
    public void Show(ProductLockReason reason, IProductTemplate product)
    {
        if (reason == ProductLockReason.None) return;
        // Null if no source is registered for the reason. The texts for Quest and Booster then get
        // an empty name.
        var source = sources.GetValueOrDefault(reason);
        // Reasons without a Label, such as Contest, get a plain OK button, and Unavailable lands
        // in the last case. For a Booster, PackOf asks for the pack of the product itself, then
        // for that of the template whose id is the product's with "_part" added.
        Notice notice = reason switch
        {
            ProductLockReason.NotBought => new("product_available_shop") { Label = "show_shop" },
            ProductLockReason.HigherLevel => new("shop_level_required", "level", $"{product.MinLevel}"),
            ProductLockReason.Event => new("product_available_event") { Label = "show_event" },
            ProductLockReason.Booster => new("product_available_booster", "booster", PackOf(product, source)) { Label = "show_booster" },
            ProductLockReason.SpecialOffer => new("product_available_special_offer") { Label = "show_special_offer" },
            ProductLockReason.VIP => new("product_available_vip") { Label = "show_vip_window" },
            ProductLockReason.Quest => new("item_unlock_required", "task", source?.NameFor(product) ?? ""),
            ProductLockReason.Warehouse => new("product_available_warehouse") { Label = "show_warehouse" },
            ProductLockReason.RandomBreeding => new("product_available_random_breeding", "animal", SpeciesOf(product)),
            ProductLockReason.EventBreeding => new("product_available_event_breeding", "animal", SpeciesOf(product)),
            ProductLockReason.ProductCollection => new("product_available_product_collection"),
            ProductLockReason.HigherAnimalLevel => new("product_available_higher_animal_level"),
            ProductLockReason.Contest => new("product_available_contest"),
            ProductLockReason.PremiumAccount => new("product_available_pma"),
            _ => new("product_not_available"),
        };
        // A product with MinLevel 12 and the reason HigherLevel gives shop_level_required_text,
        // with 12 for its level token, and a button without a handler.
        bus.Show(new ShowTextMessage(
            products, Loca.Get($"{notice.Key}_text", notice.Tokens), Loca.Get($"{notice.Key}_title"), product.Skin,
            [new(Loca.Get(notice.Label ?? "alert_button_ok"), notice.Label is null ? null : _ => Go(reason, product))]));
    }

    /// <summary>Each park has a shop of its own, and in the warehouse is to be seen what belongs there.</summary>
    public void Go(ProductLockReason reason, IProductTemplate product)
    {
        // If Offer returns true, nothing is opened here. Go is handed over as the callback, to
        // start again with the same reason and product.
        if (reason is ProductLockReason.NotBought or ProductLockReason.Warehouse
            && OwnParkJourney.Offer(products, park => product.ParkTypes.Contains(park.Type), () => Go(reason, product))) return;

        switch (reason)
        {
            case ProductLockReason.NotBought: OpenShop(product); break;
            case ProductLockReason.Event: OpenEvent(product); break;
            case ProductLockReason.VIP: OpenPackages(); break;
            case ProductLockReason.Warehouse: OpenWarehouse(product); break;
            // Booster, SpecialOffer and other reasons with a source end here. Nothing happens if
            // none is registered, or if the source keeps the empty default of Open.
            default: sources.GetValueOrDefault(reason)?.Open(product); break;
        }
    }

    private void OpenWarehouse(IProductTemplate product) => bus.Publish(new Navigate(
        products, typeof(WarehouseWindow), mode: WindowMode.ShowAdvisor,
        windowAction: new WarehouseWindowAction { SearchId = product.Id }));

    private static void OpenShop(IProductTemplate product) =>
        ServiceLocator.GetService<IShopManager>().OpenShop(new(product.GetExtensionData<IShopItem>()?.Categories));

    private static void OpenPackages() => ServiceLocator.GetService<IPaymentManager>().Shops.Open(CurrencyShop.Premium);

    private static void OpenEvent(IProductTemplate product)
    {
        var events = ServiceLocator.GetService<IEventManager>();
        // Takes the first running event with a shop item that gives this product. An event without
        // a template counts as no match, and without a match no popup opens.
        var selling = events.CurrentEvents.Select(static current => current.Template).FirstOrDefault(template =>
            template?.ShopItems.SelectMany(static item => item.Actions).OfType<AddProductAction>()
                .Any(gift => product.Id.Equals(gift.ProductId)) == true);
        if (selling is not null) events.GetEventWizard(selling).OpenEventPopup();
    }

    /// <summary>Most animals lie in the packs only in parts.</summary>
    private string PackOf(IProductTemplate product, IProductSource? packs) => StringUtils.RemoveTags(
        packs?.NameFor(product) ?? (products.FindTemplate($"{product.Id}_part") is { } part ? packs?.NameFor(part) : null) ?? "");

    /// <summary>
    /// Searches by ObjectId without the variant, so a colour is named after the plan found for its
    /// object. The name is empty if the product has no construction plan or none is found.
    /// </summary>
    private static string SpeciesOf(IProductTemplate product) => product.GetExtensionData<IConstructionPlan>() is { } plan
        ? ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(plan.ObjectId)?.ProductTemplate.Translation ?? "" : "";

    /// <summary>
    /// Key is the stem to which Show adds _text and _title. Tokens alternate between name and
    /// value, as in "level", "12".
    /// </summary>
    private sealed record Notice(string Key, params string[] Tokens)
    {
        /// <summary>Of the button that leads there; none if there is nowhere to go.</summary>
        public string? Label { get; init; }
    }
}
