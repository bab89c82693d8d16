/*
 * Links the product templates to the shop. It reads the shop data of each template, lists the
 * products for sale, makes the commands that buy and sell them, and chooses the control that
 * places them. The constructor registers it with the product manager for reading templates;
 * InitializeSelf registers it with the shop as the provider for products. When an item is placed,
 * the stack with the highest upgrade stage is taken from those that aren't empty, so of stages 0
 * and 2 the second wins.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals.Placing;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Shop;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Shop.Products;

/// <summary>Brings the products into the shop.</summary>
public sealed class ProductShopInfoHandler : InitializableService, IShopItemProvider, IProductTemplateExtender
{
    private readonly IProductManager products;
    private readonly IShopManager shop;

    public ProductShopInfoHandler(IMessageBus messageBus, IProductManager products, IShopManager shop) : base(messageBus)
    {
        (this.products, this.shop) = (products, shop);
        // This happens on construction and doesn't wait for InitializeSelf, so templates can get
        // their shop data before the shop knows this provider.
        products.RegisterProductInfoHandler(this);
    }

    public IProductTemplateExtension? GetExtensionData(IProductTemplate template, JToken raw)
    {
        // A template without a "shop_info" object gets no shop data, and GetShopItems then leaves
        // it out, since OfType drops null.
        if (raw["shop_info"] is not JObject data) return null;

        var info = data.Read<ProductShopInfo>()!;
        // The category is known only once the data has been read, so a guild product is read a
        // second time as the type that also holds the guild's terms.
        return info.Categories.Contains(ShopCategory.Guild) ? data.Read<ProductGuildShopInfo>() : info;
    }

    /// <summary>Parts and the grounds of enclosures have windows of their own.</summary>
    public IEnumerable<IShopItem> GetShopItems() => products.GetTemplates()
        .Where(static product => !product.Categories.Contains(ProductCategory.Convertible))
        .Where(static product => !product.Categories.Contains(ProductCategory.EnclosureGround))
        .Select(static product => product.GetExtensionData<ProductShopInfo>()).OfType<IShopItem>();

    /// <summary>
    /// The cast needs a ProductShopInfo and throws for any other item. The registration under
    /// ShopItemType.Product is what ties this provider to such items.
    /// </summary>
    public BuyItemCommand GetBuyCommand(IShopItem item, int amount, IPrice? modifiedPrice) =>
        new BuyShopProductCommand((ProductShopInfo)item, amount, modifiedPrice);

    public SellItemCommand GetSellCommand(IShopItem item, int amount, MongoId userItemId) =>
        new SellShopProductCommand(item, amount, userItemId);

    public IBasePrice GetSellPrice(IShopItem item, MongoId? userItemId)
    {
        // The stack matters because its own data can change the price. Without an id, a stack or
        // such data, the item's plain SellPrice is used.
        var stack = userItemId is null ? null : products.GetWarehouse().GetProductById(userItemId);
        return new VOPrice(stack?.Info?.GetModifiedSellPrice(item.SellPrice) ?? item.SellPrice, Currency.Default);
    }

    /// <summary>
    /// Counts what was bought, not what is left: 5 bought and 3 placed still give 5.
    /// </summary>
    public int GetBuyAmount(IShopItem item) => products.GetWarehouse().GetBuyCount($"{item.Id}");

    /// <summary>An empty stack would hide the pieces that lie in others, and a plain shelter one that has been upgraded.</summary>
    public EntityConstructionControl? GetConstructionControle(IShopItem item, bool buyItem) => item is not ProductShopInfo info ? null
        : GetConstructionControle(info.ProductTemplate, buyItem,
            products.GetWarehouse().GetProducts().Where(stack => item.Id.Equals(stack.ProductId) && stack.Count > 0)
                .MaxBy(static stack => (stack.Info as EnclosureObjectUserProductInfo)?.UpgradeStage ?? 0));

    /// <summary>Each kind of thing that can be placed has its line here.</summary>
    /// <param name="product">What is placed. Guests, for one, are never for sale.</param>
    /// <param name="buyItem">It is bought when the warehouse has none.</param>
    /// <param name="stack">Where it comes from.</param>
    public EntityConstructionControl? GetConstructionControle(IProductTemplate product, bool buyItem, IUserProduct? stack)
    {
        // Three checks come before a control is made: the product needs a construction plan, the
        // park on the screen has to be the player's own, and a factory must be able to build the
        // plan. Each failure returns null, which callers have to expect.
        if (product.GetExtensionData<IConstructionPlan>() is not { } plan) return null;
        // On a visit, some windows lead to the shop as well. Things are placed only at home.
        if (!ServiceLocator.GetService<IInstanceManager>().IsOwn) return null;
        if (!ServiceLocator.GetService<IFactoryManager>().CanBuild(plan))
        {
            // Only this case is logged. A missing plan or a visit is a normal state, whereas a
            // plan that no factory can build points to the data.
            Log.Warning($"{product.Id} can't be placed: nobody knows how to build a \"{plan.ObjectId}\".");
            return null;
        }

        // A new category needs a line here, or its products fall to the last one and can't be
        // placed. The three that share the general control are placed one at a time, as
        // mayContinuePlacement is false.
        return plan.Category switch
        {
            ConstructionCategory.Animal => new AnimalConstructionControl(product, buyItem, stack),
            ConstructionCategory.Building => new BuildingConstructionControl(product, buyItem, stack),
            ConstructionCategory.Enclosure => new EnclosureConstructionControl(product, buyItem, stack),
            ConstructionCategory.EnclosureObject => new EnclosureObjectConstructionControl(product, buyItem, stack),
            ConstructionCategory.EnclosureDeco => new EnclosureDecoConstructionControl(product, buyItem, stack),
            ConstructionCategory.Decoration => new DecorationConstructionControl(product, buyItem, stack),
            ConstructionCategory.Ground => new GroundConstructionControl(product, buyItem, stack),
            ConstructionCategory.NPC => new NPCConstructionControl(product, buyItem, stack),
            ConstructionCategory.FriendShop or ConstructionCategory.Employee or ConstructionCategory.All =>
                new EntityConstructionControl(product, buyItem, stack, mayContinuePlacement: false),
            _ => null,
        };
    }

    public bool ToggleNew(IShopItem item, bool isNew)
    {
        // Setting the same mark twice returns true and then false, so a caller can tell whether
        // there is anything to announce. Items that aren't products are left alone.
        if (item is not ProductShopInfo product || product.IsNew == isNew) return false;

        product.IsNew = isNew;
        return true;
    }

    protected override void InitializeSelf()
    {
        // From here on the shop can ask this provider for products. The flag is set afterwards, so
        // it isn't true before the registration is done.
        shop.RegisterShopItemProvider(this, ShopItemType.Product);
        IsInitializedSelf = true;
    }

    /// <summary>
    /// Takes back the registration made in InitializeSelf, with the same type. The one made in the
    /// constructor isn't touched here.
    /// </summary>
    protected override void DeInitializeSelf() => shop.DeregisterShopItemProvider(this, ShopItemType.Product);
}
