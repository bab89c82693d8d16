using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Construction;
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
        var source = sources.GetValueOrDefault(reason);
        Notice notice = reason switch
        {
            ProductLockReason.NotBought => new("product_available_shop") { Label = "show_shop", Go = () => OpenShop(product) },
            ProductLockReason.HigherLevel => new("shop_level_required", "level", $"{product.MinLevel}"),
            ProductLockReason.Event => new("product_available_event") { Label = "show_event", Go = () => OpenEvent(product) },
            ProductLockReason.Booster => new("product_available_booster", "booster", PackOf(product, source))
            {
                Label = "show_booster", Go = () => source?.Open(product),
            },
            ProductLockReason.SpecialOffer =>
                new("product_available_special_offer") { Label = "show_special_offer", Go = () => source?.Open(product) },
            ProductLockReason.VIP => new("product_available_vip") { Label = "show_vip_window", Go = OpenPackages },
            ProductLockReason.Quest => new("item_unlock_required", "task", source?.NameFor(product) ?? ""),
            ProductLockReason.Warehouse =>
                new("product_available_warehouse") { Label = "show_warehouse", Go = () => OpenWarehouse(product) },
            ProductLockReason.RandomBreeding => new("product_available_random_breeding", "animal", SpeciesOf(product)),
            ProductLockReason.EventBreeding => new("product_available_event_breeding", "animal", SpeciesOf(product)),
            ProductLockReason.ProductCollection => new("product_available_product_collection"),
            ProductLockReason.HigherAnimalLevel => new("product_available_higher_animal_level"),
            ProductLockReason.Contest => new("product_available_contest"),
            ProductLockReason.PremiumAccount => new("product_available_pma"),
            _ => new("product_not_available"),
        };
        bus.Publish<ShowPopupMessage>(new ShowTextMessage(
            products, Loca.Get($"{notice.Key}_text", notice.Tokens), Loca.Get($"{notice.Key}_title"), product.Skin,
            [new(Loca.Get(notice.Label), _ => notice.Go?.Invoke())]));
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
        var selling = events.CurrentEvents.Select(static current => current.Template).FirstOrDefault(template =>
            template?.ShopItems.SelectMany(static item => item.Actions).OfType<AddProductAction>()
                .Any(gift => product.Id.Equals(gift.ProductId)) == true);
        if (selling is not null) events.GetEventWizard(selling).OpenEventPopup();
    }

    /// <summary>Most animals lie in the packs only in parts.</summary>
    private string PackOf(IProductTemplate product, IProductSource? packs) => StringUtils.RemoveTags(
        packs?.NameFor(product) ?? (products.FindTemplate($"{product.Id}_part") is { } part ? packs?.NameFor(part) : null) ?? "");

    private static string SpeciesOf(IProductTemplate product) => product.GetExtensionData<IConstructionPlan>() is { } plan
        ? ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(plan.ObjectId)?.ProductTemplate.Translation ?? "" : "";

    private sealed record Notice(string Key, params string[] Tokens)
    {
        public string Label { get; init; } = "alert_button_ok";
        public Action? Go { get; init; }
    }
}
