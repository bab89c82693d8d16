/*
 * Sells catalogue products for a price that the player's modifiers can lower, and buys them back
 * at the sell price. The number bought is kept as BuyCount on the stacks in the player's Stock:
 * BuyItem holds it against a limit that depends on level and unlocking, and SellItem lowers it
 * again. The checks in BuyItem come before payment, and payment before the goods.
 */
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Progress;
using Halvorn.Fennic.Server.Features.Startup;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Products;

/// <summary>Sells products to players and takes them back for less.</summary>
internal sealed class Shop(Catalogue catalogue, Payments payments, GameConstants constants, PlayerModifiers modifiers) : IFeature
{
    /// <param name="userProductId">The stack that takes what was bought; the client names new ones itself.</param>
    [Command]
    public void BuyItem(Player player, string id, int amount, ShopType shopType, string userProductId)
    {
        if (shopType != ShopType.Product) throw new Refusal($"There is no {shopType} shop.");
        if (catalogue[id].ShopInfo is not { Price: { } price } shop || amount < 1) throw new Refusal($"{id} is not for sale.");
        var stock = player.Get<Stock>();
        // What was bought may lie in several stacks, because the client chooses the stack, so the
        // count runs over all stacks of the product.
        var bought = stock.Stacks.Where(stack => stack.ProductId == id).Sum(stack => stack.BuyCount);
        // With a limit of 10 and 7 bought, 3 more go through and 4 are refused.
        if (amount > LimitOf(shop, stock.Plain(id), player.Get<Experience>().Level) - bought)
            throw new Refusal($"{id} can't be bought that often.");
        payments.Take(player, price.Less(modifiers.For(player).ShopItem(shop.ShopCategories)), amount);
        stock.Add(id, amount, player.Now, id: userProductId).BuyCount += amount;
    }

    [Command]
    public void SellItem(Player player, string id, int amount, string userProductId)
    {
        var stock = player.Get<Stock>();
        // Both ids must match, so a stack can't be sold as a different product.
        var stack = stock.Stacks.Find(stack => stack.Id == userProductId && stack.ProductId == id);
        if (catalogue[id].ShopInfo is not { } shop || stack is null || amount < 1) throw new Refusal($"{id} can't be sold.");
        stock.Take(stack.Id, amount, used: false);
        // Selling makes room under the limit again, but the count never drops below 0, as pieces
        // that were given and not bought can be sold too.
        if (stock.Plain(id) is { } plain) plain.BuyCount = Math.Max(0, plain.BuyCount - amount);
        // The value is for one piece. At a sell price of 200 and a factor of 10, an animal of
        // level 3 brings 200 + 10 / 100 * 200 * 2 = 240, and one of level 1 brings 200.
        payments.Give(player, amount * ValueOf(shop, stack.Info));
        player.Get<Statistics>().Raise(Tallies.Sold(id, amount));
    }

    /// <summary>How many a player may have bought in all. What a task has unlocked can be bought below its level.</summary>
    private static int LimitOf(ShopInfo shop, Stack? plain, int level) =>
        level >= shop.MinLevel ? shop.LimitAt(level) + (plain?.ExtendedBuyCount ?? 0) + (plain?.BuyLimitActionIncrease ?? 0)
        : plain is { ManuallyUnlocked: true } ? shop.BuyLimitStart + plain.ExtendedBuyCount
        : 0;

    /// <summary>Animals are worth more with each level.</summary>
    private long ValueOf(ShopInfo shop, ProductInfo? info) =>
        info is AnimalUserProductInfo { Level: > 1 } animal
            ? shop.SellPrice + (long)Math.Round((float)constants["animal_level_sell_factor"] / 100 * shop.SellPrice * (animal.Level - 1))
            : shop.SellPrice;
}
