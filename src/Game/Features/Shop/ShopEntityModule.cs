using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Shop.Buying;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Offers another one of a thing in its menu; for a patient of the Animal Hospital, what it needs in its enclosure.</summary>
public sealed class ShopEntityModule(ParkObjectDataProvider data) : IContextMenuButtonProvider
{
    public GameEntity Owner => data.Owner;

    /// <summary>None if the shop doesn't know it. It is looked up when it is wanted: a park has thousands of things.</summary>
    public IShopItem? Item =>
        ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(data.TemplateName)?.ProductTemplate is { } product
            ? product.GetExtensionData<IShopItem>() ?? Shop.GetItem(product.Id) : null;

    /// <summary>Also without the money or at the limit: the player learns of that when he wants it.</summary>
    public bool MayBuy
    {
        get
        {
            if (Patient is not null) return true;
            return Item is ProductShopInfo { IsInSeason: true } item && (IsInStock(item)
                || (item.Categories.Count > 0 && item.GetLockedState()
                    is ShopItemLockedReason.BuyLimitReached or ShopItemLockedReason.InsufficientBalance or ShopItemLockedReason.Unlocked));
        }
    }

    private static IShopManager Shop => ServiceLocator.GetService<IShopManager>();

    private VOAnimalTemplate? Patient => BaseParkManager.InRehab ? data.Template as VOAnimalTemplate : null;

    public IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        var isHadOnce = PlacementRule.IsFeatureBuilding((data.Template as VOBuildingTemplate)?.BuildingType?.TypeString);
        var unlocked = ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.ContextMenusShopButton);
        if (Item is null || !unlocked || isHadOnce) yield break;

        yield return new()
        {
            Icon = "icon_shop_orange", ToolTip = Loca.Get(Patient is null ? "shop_buy_another" : "shop_window_title"),
            Enabled = MayBuy && (Patient is not null || Shop.GetConstructionControle(Item, buyItem: false) is not null),
            ClickDelegate = Patient is null ? _ => OnPlace() : _ => OpenRehabShop(),
        };
    }

    /// <summary>Another one appears beside it, unless the player has to buy it and may have no more.</summary>
    public void OnPlace()
    {
        if (Item is not { } item || Shop.GetConstructionControle(item, buyItem: item.Categories.Count > 0) is not { } control) return;
        if (item is ProductShopInfo { IsSoldOut: true } sold && !IsInStock(sold))
        {
            LockExplanation.Show(ServiceLocator.GetService<IMessageBus>(), item, ShopItemLockedReason.BuyLimitReached);
            return;
        }

        ServiceLocator.GetService<IInputManager>()
            .StartInputMode(control.CreateConstructionInputMode(Owner.Spatial.Cell, checkFreeCellOnStart: true));
    }

    public void OpenRehabShop() => Shop.OpenShop(new(filter: ShopRehabFilter));

    /// <summary>What goes into the animal's enclosure, and of all toys only its own.</summary>
    public IEnumerable<IShopItem> ShopRehabFilter(IEnumerable<IShopItem> items)
    {
        var species = (VOAnimalTemplate)data.Template;
        var home = ShopCategoryUtil.GetCategory(species.AllowedEnclosureType);
        var toy = species.Needs
            .Find(static need => need is { NeedType: NeedType.Play_Rehab, ToyIdentifier.Length: > 0 })?.ToyIdentifier;
        var factories = ServiceLocator.GetService<IFactoryManager>();
        return items.Where(item =>
            item.Categories.Contains(ShopCategory.Enclosure)
            && (item.Categories.Contains(home) || item.Categories.Contains(ShopCategory.Rehab))
            && (item as ProductShopInfo)?.ProductTemplate.GetExtensionData<IConstructionPlan>() is { } plan && item != Item
            && (factories.GetTemplateByPlan(plan) is not VOEnclosureObjectTemplate { Type: EnclosureObjectType.Toy }
                || item.Id.Equals(toy)));
    }

    private static bool IsInStock(ProductShopInfo item) =>
        ServiceLocator.GetService<IProductManager>().GetWarehouse().CountForZoo(item.Id) > 0;
}
