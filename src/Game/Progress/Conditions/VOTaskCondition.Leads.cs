using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Crafting.Parts;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Breeding;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>The places to which a click on the row of a task leads.</summary>
public abstract partial class VOTaskCondition
{
    protected static IWarehouseManager Warehouse => ServiceLocator.GetService<IProductManager>().GetWarehouse();

    private static IShopManager Shop => ServiceLocator.GetService<IShopManager>();
    private static IAllParksManager Parks => ServiceLocator.GetService<IAllParksManager>();

    protected static IEnumerable<GameEntity> OwnThings(GameEntityType type) =>
        ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(type);

    /// <summary>A row may be clicked before its condition is registered.</summary>
    protected static void Publish<TMessage>(TMessage message) where TMessage : class, IMessage =>
        ServiceLocator.GetService<IMessageBus>().Publish(message);

    protected static void Show(ShowPopupMessage popup) => ServiceLocator.GetService<IMessageBus>().Show(popup);

    protected static ShopCategory? CategoryOf(EnclosureType? type) => type is { } given ? ShopCategoryUtil.GetCategory(given) : null;

    /// <summary>Each sort of decoration has a tab with its name, and each season one of its own.</summary>
    protected static ShopCategory? CategoryOf(DecorationSubType? type) => type switch
    {
        null => null,
        DecorationSubType.Event => ServiceLocator.GetService<IEventManager>().GetActiveEventTemplate<DecoEvent>()?.ShopCategory,
        _ => Enum.Parse<ShopCategory>($"{type}"),
    };

    /// <summary>What is bought to place the first building of a type.</summary>
    protected static IProductTemplate? ProductOf(BuildingType type) => ProductOf(HousesOf(type).FirstOrDefault()?.Id.Value);

    protected static IEnumerable<VOBuildingTemplate> HousesOf(BuildingType? type) => ServiceLocator.GetService<IFactoryManager>()
        .GetFactory<BuildingFactory>()!.Templates.GetTemplates().Where(house => house.BuildingType == type);

    /// <summary>The parks in which a species lives, or else those in which it could.</summary>
    protected static List<IParkTemplate> HomesOf(string species)
    {
        var lived = Specimens.Everywhere<VOAnimal>().Where(animal => animal.Template == species).Select(static animal => animal.Park).ToHashSet();
        var homes = Parks.ParkTemplates.Where(park => ProductOf(species)?.ParkTypes.Contains(park.Type) == true).ToList();
        return homes.FindAll(park => lived.Contains($"{park.Id}")) is [_, ..] own ? own : homes;
    }

    /// <summary>For what can't be done in this park. When the player arrives in another one, it is as if he had clicked there.</summary>
    /// <inheritdoc cref="OwnParkJourney.Offer"/>
    protected bool OfferJourney(Func<IParkTemplate, bool> serves) =>
        OwnParkJourney.Offer(this, park => (!Given(Region) || park.Id.Equals(Region)) && serves(park), OnClick);

    /// <param name="counts">Which of the things there bring the condition forward.</param>
    protected void OpenShop(Predicate<VOParkObjectTemplate> counts, params ShopCategory?[] categories)
    {
        ShopCategory[] departments = [.. categories.OfType<ShopCategory>()];
        if (!OfferJourney(SellsIt)) Shop.OpenShop(new ShopWindowAction(departments) { Wanted = item => !Fulfilled && IsWanted(item) });

        bool SellsIt(IParkTemplate park) => Shop.GetItemsUnfiltered().OfType<ProductShopInfo>()
            .Any(item => item.ProductTemplate.ParkTypes.Contains(park.Type) && departments.All(item.Categories.Contains) && IsWanted(item));

        bool IsWanted(IShopItem item) => TemplateOf(item) is { } thing && counts(thing);
    }

    protected void OpenWarehouse(MongoId? productId = null) => Publish(new Navigate(
        this, typeof(WarehouseWindow), mode: WindowMode.ShowAdvisor, windowAction: new WarehouseWindowAction { SearchId = productId }));

    protected void OpenShopAt(IProductTemplate? product)
    {
        var wanted = product?.Id;
        if (!OfferJourneyFor(product))
            Shop.OpenShop(new ShopWindowAction { SearchId = wanted, Wanted = item => !Fulfilled && item.Id == wanted });
    }

    /// <summary>Nobody is sent to buy what he owns.</summary>
    protected void OpenWarehouseOrShop(IProductTemplate? product)
    {
        if (product is null || Warehouse.CountForZoo(product.Id) == 0) OpenShopAt(product);
        else if (!OfferJourneyFor(product)) OpenWarehouse(product.Id);
    }

    /// <summary>Shows who asks to be taken in by the Animal Hospital.</summary>
    protected void OpenPatients()
    {
        if (!OfferJourney(static park => park.Type == ParkType.Rehab)) Shop.OpenShop(new ShopWindowAction([ShopCategory.Animal]));
    }

    /// <param name="species">The one that is to have young ones, if it matters.</param>
    protected void OpenNursery(string? species = null)
    {
        var (nursery, homes) = (ProductOf(BuildingType.BREEDING), Given(species) ? HomesOf(species) : null);
        if (!OfferJourney(park => nursery?.ParkTypes.Contains(park.Type) == true && homes?.Contains(park) != false))
            Nursery.Show(this);
    }

    /// <summary>A trophy may ask for something long before the player gets to know it.</summary>
    protected void Enter(UnlockableFeature feature, Action open) => FeatureLocks.Enter(this, feature, open);

    private static VOParkObjectTemplate? TemplateOf(IShopItem item) =>
        (item as ProductShopInfo)?.ProductTemplate.GetExtensionData<IConstructionPlan>() is { } plan
            ? ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) : null;

    protected bool OfferJourneyFor(IProductTemplate? product) => OfferJourney(park => product?.ParkTypes.Contains(park.Type) != false);

    /// <summary>Does nothing in a version of the game that hasn't got that window.</summary>
    protected void OpenWindow(string name, WindowMode mode = WindowMode.ShowOverlay, bool animate = true, bool showAdvisor = true)
    {
        if (KnownClasses<BaseWindow>.Find(name) is { } window)
            Publish(new Navigate(this, window, mode: mode) { Animate = animate, ShowAdvisor = showAdvisor });
    }

    protected void OpenFriends() => Enter(UnlockableFeature.Friends, () => OpenWindow("FriendsWindow", WindowMode.ShowBalance));

    protected void OpenParts() => Enter(UnlockableFeature.Trade, () => Publish(new Navigate(this, typeof(ProductPartsWindow))));

    protected void ShowTip(string tipId) => Publish(new ShowTipMessage(this, tipId));

    /// <summary>The Animal Hospital has neither popularity nor visitors.</summary>
    protected void ExplainPopularity()
    {
        if (OfferJourney(static park => park.Type != ParkType.Rehab)) return;
        var data = new StandardNotificationData(true) { Content = Loca.Get("popup_new_visitor_text") };
        Show(new ShowPopupMessage(this, typeof(VisitorInfoNotification), [], data));
    }

    protected void Focus(GameEntity? thing)
    {
        if (thing is not null) Focus(thing.Spatial.CenterCell);
    }

    /// <summary>An open menu would hide the pin that waits there.</summary>
    protected void Focus(Cell cell)
    {
        Publish(new HideContextMenuMessage(this));
        Publish(new FocusMessage(cell, this));
    }
}
