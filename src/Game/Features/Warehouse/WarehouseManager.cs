/*
 * Keeps the player's stacks in one list and answers questions about it by product, info or id.
 * Adding and removing change the amounts through Stacking, then publish ProductsChangedMessage so
 * that views can read the list again. The marks for new stacks sit on the stacks themselves, and
 * their ids are also written to the preferences, from which the constructor restores them. The
 * order of the list matters, since a lookup by product takes the first match.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Warehouse;

namespace Halvorn.Fennic.Features.Warehouse;

/// <inheritdoc/>
public sealed class WarehouseManager : IWarehouseManager
{
    public const string PREFS_NEW_WAREHOUSE_ITEMS = "new_warehouse_items";

    private readonly Preferences preferences = World.Current.System<Preferences>();
    private readonly IMessageBus bus;
    private readonly IProductManager productManager;
    private readonly List<IUserProduct> stacks;

    public WarehouseManager(IMessageBus bus, IProductManager productManager, IEnumerable<IUserProduct> userProducts)
    {
        (this.bus, this.productManager, stacks) = (bus, productManager, [.. userProducts]);
        // Reads the comma-separated ids that ToggleNew writes. A stack without pieces isn't
        // marked, even if its id is stored.
        var unseen = preferences.Text(PREFS_NEW_WAREHOUSE_ITEMS).Split(',', StringSplitOptions.RemoveEmptyEntries).ToHashSet();
        foreach (var stack in stacks) stack.IsNew = stack.Count > 0 && unseen.Contains(stack.Id.ToString());
    }

    /// <summary>
    /// Adds up all stacks of the product whatever their info, while GetProduct by default finds
    /// only one without info. With 3 plain pieces and 2 that carry info, this gives 5.
    /// </summary>
    public int GetProductCount(string productId) => GetProductCount(productId, info: null, ignoreInfoMatch: true);

    public int GetBuyCount(string productId) => GetProduct(productId)?.BuyCount ?? 0;

    /// <summary>
    /// The park is read at the call, but the stacks are filtered only while the result is
    /// enumerated. A caller that adds or removes stacks in its loop has to copy the result first.
    /// </summary>
    public IEnumerable<IUserProduct> GetProducts()
    {
        var park = BaseParkManager.CurrentParkType;
        return stacks.Where(stack => BelongsTo(stack, park));
    }

    /// <summary>
    /// Hands out the live list itself, with the stacks of all parks and also those that hold no
    /// pieces.
    /// </summary>
    public IReadOnlyList<IUserProduct> GetProductsUnfiltered() => stacks;

    public IUserProduct? GetProduct(string productId, IUserProductInfo? info = null, bool ignoreInfoMatch = false) =>
        StacksOf(productId, info, ignoreInfoMatch).FirstOrDefault();

    public int GetProductCount(string productId, IUserProductInfo? info, bool ignoreInfoMatch = false) =>
        StacksOf(productId, info, ignoreInfoMatch).Sum(static stack => stack.Count);

    public IUserProduct? GetProductById(MongoId id) => stacks.Find(stack => stack.Id == id);

    /// <summary>
    /// Takes only from the first stack without info, and throws if there is none. Stacks with info
    /// are reached by their id.
    /// </summary>
    public void RemoveProduct(string productId, int amount, bool used) =>
        Remove(GetProduct(productId) ?? throw new InvalidOperationException($"The warehouse has no {productId}."), amount, used);

    public void RemoveProductById(MongoId id, int amount, bool used) =>
        Remove(GetProductById(id) ?? throw new InvalidOperationException($"The warehouse has no stack {id}."), amount, used);

    public IUserProduct AddProduct(
        string productId, int amount, bool increaseXpCount, IUserProductInfo? info = null, MongoId? userProductId = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        // A given id decides alone, and productId and info then serve only to begin a stack if the
        // id is unknown.
        var stack = (userProductId?.Value is null ? GetProduct(productId, info) : GetProductById(userProductId))
            ?? Begin(productId, info, userProductId);
        // Has to be worked out before Stacking.Add raises the count, or no stack would ever look
        // empty here.
        var isFirst = increaseXpCount && amount > 0 && stack.Count < 1;
        Stacking.Add(stack, amount, increaseXpCount);
        stack.LastUpdated = EpochTime.NOW();
        if (isFirst && !stack.IsNew && stack.ProductTemplate.Categories.Any(IsNews)) ToggleNew(stack, true);
        bus.Publish(new ProductsChangedMessage(this));
        return stack;

        static bool IsNews(ProductCategory category) => category is ProductCategory.Construction or ProductCategory.Convertible;
    }

    /// <summary>
    /// Writes the whole list of marked ids again at each call, so stacks that have run empty drop
    /// out of it.
    /// </summary>
    public void ToggleNew(IUserProduct product, bool isNew)
    {
        product.IsNew = isNew;
        var unseen = stacks.Where(static stack => stack is { IsNew: true, Count: > 0 }).Select(static stack => stack.Id);
        preferences.Set(PREFS_NEW_WAREHOUSE_ITEMS, string.Join(',', unseen));
        preferences.Save();
        bus.Publish(new NewWarehouseItemsMessage(this));
    }

    public IUserProduct UnlockProduct(string productId)
    {
        var stack = Plain(productId);
        stack.ManuallyUnlocked = true;
        return stack;
    }

    public IUserProduct IncreaseBuyLimit(string productId, int increase)
    {
        var stack = Plain(productId);
        stack.BuyLimitActionIncrease += increase;
        return stack;
    }

    public bool IsProductManuallyUnlocked(string productId) => GetProduct(productId)?.ManuallyUnlocked ?? false;

    private void Remove(IUserProduct stack, int amount, bool used)
    {
        Stacking.Take(stack, amount, used);
        // Taking even one piece ends the mark, though others may remain.
        if (stack.IsNew) ToggleNew(stack, false);
        if (Stacking.IsGone(stack, stack.Info is not null)) stacks.Remove(stack);
        bus.Publish(new ProductsChangedMessage(this));
    }

    /// <summary>
    /// Begins a stack if there is none, so that an unlock or a higher limit can be noted before the
    /// player owns a piece.
    /// </summary>
    private IUserProduct Plain(string productId) => GetProduct(productId) ?? Begin(productId, info: null, id: null);

    private IUserProduct Begin(string productId, IUserProductInfo? info, MongoId? id)
    {
        var stack = productManager.CreateUserProduct(productId, info, id);
        // What came while the server's answer was on its way is behind it there, and purchases go into the first one.
        var younger = id?.Value is null ? null : GetProduct(productId, info);
        // If the younger stack is at index 2, the new one takes index 2 and the younger moves to
        // 3, so GetProduct now finds the new one. Without a younger one it goes to the end.
        stacks.Insert(younger is null ? stacks.Count : stacks.IndexOf(younger), stack);
        return stack;
    }

    /// <summary>
    /// A null info matches only stacks without info, unless ignoreInfoMatch is set. A stack without
    /// info never matches a given one.
    /// </summary>
    private IEnumerable<IUserProduct> StacksOf(string productId, IUserProductInfo? info, bool ignoreInfoMatch) => stacks.Where(stack =>
        stack.ProductId == productId && (ignoreInfoMatch || (info is null ? stack.Info is null : stack.Info?.Matches(info) == true)));

    /// <summary>The hospital takes patients of all species, wherever those live.</summary>
    private static bool BelongsTo(IUserProduct stack, ParkType park) =>
        stack.ProductTemplate.GetExtensionData<IConstructionPlan>() is { Category: ConstructionCategory.Animal }
            ? Stacking.BelongsTo(stack.Info as IStoredAnimal, park) && (park == ParkType.Rehab || stack.ProductTemplate.ParkTypes.Contains(park))
            : stack.ProductTemplate.ParkTypes.Contains(park);
}
