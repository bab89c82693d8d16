using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>The places to which a click on the row of a task leads.</summary>
public abstract partial class VOTaskCondition
{
    protected static IWarehouseManager Warehouse => ServiceLocator.GetService<IProductManager>().GetWarehouse();

    protected static IEnumerable<GameEntity> OwnThings(GameEntityType type) =>
        ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(type);

    /// <summary>A row may be clicked before its condition is registered.</summary>
    protected static void Publish<TMessage>(TMessage message) where TMessage : class, IMessage =>
        ServiceLocator.GetService<IMessageBus>().Publish(message);

    protected static void Show(ShowPopupMessage popup) => ServiceLocator.GetService<IMessageBus>().Show(popup);

    protected static void OpenShop(params ShopCategory?[] categories) =>
        ServiceLocator.GetService<IShopManager>().OpenShop(new ShopWindowAction([.. categories.OfType<ShopCategory>()]));

    protected static void OpenShopAt(IProductTemplate? product) =>
        ServiceLocator.GetService<IShopManager>().OpenShop(new ShopWindowAction { SearchId = product?.Id });

    protected static ShopCategory? CategoryOf(EnclosureType? type) => type is { } given ? ShopCategoryUtil.GetCategory(given) : null;

    /// <summary>Each sort of decoration has a tab with its name.</summary>
    protected static ShopCategory? CategoryOf(DecorationSubType? type) => type is { } given ? Enum.Parse<ShopCategory>($"{given}") : null;

    protected void OpenWarehouse(MongoId? productId = null) => Publish(new Navigate(
        this, typeof(WarehouseWindow), mode: WindowMode.ShowAdvisor, windowAction: new WarehouseWindowAction { SearchId = productId }));

    /// <summary>Nobody is sent to buy what he owns.</summary>
    protected void OpenWarehouseOrShop(IProductTemplate? product)
    {
        if (product is not null && Warehouse.GetProductCount($"{product.Id}") > 0) OpenWarehouse(product.Id);
        else OpenShopAt(product);
    }

    /// <inheritdoc cref="OpenWarehouseOrShop(IProductTemplate?)"/>
    protected void OpenWarehouseOrShop(IUserProduct? stored, params ShopCategory?[] categories)
    {
        if (stored is not null) OpenWarehouse(stored.ProductId);
        else OpenShop(categories);
    }

    /// <summary>Does nothing in a version of the game that hasn't got that window.</summary>
    protected void OpenWindow(string name, WindowMode mode = WindowMode.ShowOverlay, bool animate = true, bool showAdvisor = true)
    {
        if (KnownClasses<BaseWindow>.Find(name) is { } window)
            Publish(new Navigate(this, window, mode: mode) { Animate = animate, ShowAdvisor = showAdvisor });
    }

    protected void OpenFriends() => OpenWindow("FriendsWindow", WindowMode.ShowBalance);

    protected void ShowTip(string tipId) => Publish(new ShowTipMessage(this, tipId));

    protected void ExplainPopularity() => Show(new ShowPopupMessage(
        this, typeof(VisitorInfoNotification), [], new StandardNotificationData(true) { Content = Loca.Get("popup_new_visitor_text") }));

    protected void Focus(GameEntity? thing)
    {
        if (thing is not null) Publish(new FocusMessage(thing.Spatial.CenterCell, this));
    }
}
