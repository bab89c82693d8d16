using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Shop.Products;

/// <summary>How the shop sells a product and takes it back.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class ProductShopInfo : IShopItem, IProductTemplateExtension
{
    private IBasePrice? discount;

    public IProductTemplate ProductTemplate { get; set; } = null!;

    [JsonProperty("price")]
    public IBasePrice? BasePrice { get; set; }

    [JsonProperty]
    public long SellPrice { get; set; }

    [JsonProperty]
    public int MinLevel { get; set; }

    [JsonProperty]
    public float BuyLimitStart { get; set; } = ShopTerms.Unlimited;

    [JsonProperty]
    public float BuyLimitIncrease { get; set; }

    /// <summary>By how much the limit grows at a time.</summary>
    [JsonProperty]
    public float BuyLimitIncreaseAmount { get; set; }

    [JsonProperty]
    public int BuyLimitMax { get; set; } = ShopTerms.Unlimited;

    [JsonProperty("shop_categories")]
    public IReadOnlyList<ShopCategory> Categories { get; set; } = [];

    [JsonProperty]
    public bool UnlockRequired { get; set; }

    /// <summary>The event during which it is sold.</summary>
    [JsonProperty]
    public string? EventId { get; set; }

    [JsonProperty]
    public EpochTime? ReleaseTime { get; set; }

    public bool IsNew { get; set; }
    public bool IsSelected { get; set; }

    public MongoId Id => ProductTemplate.Id;
    public ShopItemType Type => ShopItemType.Product;
    public IBasePrice? Price => discount ?? BasePrice;
    public Sprite? Icon => IconUtils.GetIcon(GetIconName);
    public string GetIconName => ProductUtils.GetProductImageName(ProductTemplate);
    public string Skin => ProductTemplate.Skin;
    public string Translation => ProductTemplate.Translation;
    public string DescriptionTranslation => ProductTemplate.DescriptionTranslation;

    /// <summary>How many more the player may buy when he pays for it; 0 if he can't.</summary>
    public int ExtensionGain => LimitExtension.Gain(
        Terms, ProductTemplate.GetExtensionData<IConstructionPlan>()?.Category
            is ConstructionCategory.Decoration or ConstructionCategory.EnclosureDeco);

    /// <summary>It belongs to no event, or to one that is on.</summary>
    public bool IsInSeason => EventId is null or "" || ServiceLocator.GetService<IEventManager>().IsEventActive(EventId);

    /// <summary>The plain pieces in the warehouse, which also remember what was bought and unlocked.</summary>
    public IUserProduct? Stack => ServiceLocator.GetService<IProductManager>().GetWarehouse().GetProduct($"{Id}");

    /// <summary>The park on the screen has it already, or it lies in the warehouse, and more of it would do nothing.</summary>
    public bool ServesParkAlready =>
        House is { } house && PlacementRule.IsFeatureBuilding(house.BuildingType?.TypeString) && CountOf(house) > 0;

    /// <summary>It doesn't only wait in the warehouse for the player to place it.</summary>
    public bool StandsInPark => House is { } house && CountInPark(house) > 0;

    /// <summary>None if it is something else.</summary>
    public VOBuildingTemplate? House => Categories.Contains(ShopCategory.Building)
        && ProductTemplate.GetExtensionData<IConstructionPlan>() is { Category: ConstructionCategory.Building } plan
            ? ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) as VOBuildingTemplate : null;

    private ShopTerms Terms => new(MinLevel, UnlockRequired, BuyLimitStart, BuyLimitIncrease, BuyLimitIncreaseAmount, BuyLimitMax);

    public void SetDiscount(IBasePrice? price) => discount = price;

    public virtual int GetCurrentBuyLimit(int userLevel)
    {
        var allowance = AllowanceOf(Stack);
        var limit = Terms.LimitAt(userLevel, allowance);
        return House is { } house ? HouseLimit.Of(house.BuildingType?.TypeString, limit, allowance.Bought, CountOf(house)) : limit;
    }

    public ShopItemLockedReason GetLockedState() => LockOf(
        1, Price is { } price && ServiceLocator.GetService<IBalanceProvider>().HasSufficientBalance(price) == PaymentFailure.None);

    /// <summary>The player may have no more of it. Without money he has to know that before he gets some.</summary>
    public bool IsSoldOut => LockOf(1, affordable: true) == ShopItemLockedReason.BuyLimitReached;

    /// <summary>The first thing that keeps the player from buying so many.</summary>
    public virtual ShopItemLockedReason LockOf(int amount, bool affordable)
    {
        var (level, allowance) = (ServiceLocator.GetService<IUserLevelProvider>().Level!.Level, AllowanceOf(Stack));
        return Terms.LockOf(level, allowance, GetCurrentBuyLimit(level) - allowance.Bought - amount, affordable);
    }

    /// <summary>The same product for a shop that asks another price.</summary>
    public ProductShopInfo Copy(IBasePrice price)
    {
        var copy = (ProductShopInfo)MemberwiseClone();
        (copy.BasePrice, copy.discount) = (price, null);
        return copy;
    }

    private int CountOf(VOBuildingTemplate house) =>
        ServiceLocator.GetService<IProductManager>().GetWarehouse().GetProductCount($"{Id}") + CountInPark(house);

    /// <summary>One that is being placed isn't there yet.</summary>
    private static int CountInPark(VOBuildingTemplate house) =>
        ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS).Count(other =>
            other.CurrentState != GameEntityState.Placing && other.GetModule<BuildingDataProvider>()?.TemplateName == $"{house.Id}");

    internal static Allowance AllowanceOf(IUserProduct? stack) =>
        stack is null ? default : new(stack.BuyCount, stack.ExtendedBuyCount, stack.BuyLimitActionIncrease, stack.ManuallyUnlocked);
}
