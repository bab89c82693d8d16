/*
 * Answers questions about the player's stacks and changes them in the list it was given. A product
 * may have several stacks, told apart by their info. Adding and removing publish a message once
 * the counts are changed, so listeners read the new state; ToggleNew publishes none.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Items;

/// <inheritdoc/>
public sealed class WarehouseManager(IMessageBus messageBus, List<VOUserProduct> userProducts) : IWarehouseManager
{
    public int GetProductCount(string productId) =>
        userProducts.Where(stack => stack.ProductId == productId).Sum(static stack => stack.Count);

    public int GetProductCount(string productId, IUserProductInfo? info) =>
        userProducts.Where(stack => stack.ProductId == productId && Equals(stack.Info, info)).Sum(static stack => stack.Count);

    /// <summary>
    /// The first stack, whatever its info, so its Count may be less than GetProductCount.
    /// </summary>
    public IUserProduct? GetProduct(string productId) => userProducts.Find(stack => stack.ProductId == productId);

    public IUserProduct? GetProductById(MongoId id) => userProducts.Find(stack => stack.Id == id);

    public void RemoveProduct(string productId, int amount, bool used)
    {
        // Stacks with an info are left alone; without a plain stack nothing happens and no message
        // goes out.
        if (userProducts.Find(stack => stack.ProductId == productId && stack.Info is null) is { } plain)
            RemoveProductById(plain.Id, amount, used);
    }

    public void RemoveProductById(MongoId id, int amount, bool used)
    {
        if (userProducts.Find(stack => stack.Id == id) is not { } stack) return;
        stack.Count -= amount;
        // With Count 5 and XpCount 3, using 2 leaves 1 with experience; taking 2 away unused
        // leaves 3, as 3 remain.
        stack.XpCount = used ? Math.Max(0, stack.XpCount - amount) : Math.Min(stack.XpCount, stack.Count);
        // An empty plain stack stays, and its BuyCount still goes into GetBuyCount.
        if (stack is { Count: 0, Info: not null }) userProducts.Remove(stack);
        messageBus.Publish(new ProductsChangedMessage(this));
    }

    public IUserProduct AddProduct(string productId, int amount, bool increaseXpCount, IUserProductInfo? info)
    {
        var stack = userProducts.Find(stack => stack.ProductId == productId && Equals(stack.Info, info));
        if (stack is null) userProducts.Add(stack = new() { Id = MongoId.CreateNew(), ProductId = productId, Info = info });
        stack.Count += amount;
        if (increaseXpCount) stack.XpCount += amount;
        messageBus.Publish(new ProductsChangedMessage(this));
        return stack;
    }

    public IReadOnlyList<IUserProduct> GetProducts() => userProducts;

    public int GetBuyCount(string productId) =>
        userProducts.Where(stack => stack.ProductId == productId).Sum(static stack => stack.BuyCount);

    /// <summary>
    /// Compares references: another object with the same id changes nothing.
    /// </summary>
    public void ToggleNew(IUserProduct product, bool isNew) => userProducts.Find(stack => stack == product)?.IsNew = isNew;
}
