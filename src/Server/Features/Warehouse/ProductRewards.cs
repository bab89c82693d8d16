/*
 * Carries out rewards that concern the warehouse. Some put pieces into the player's Stock; the
 * others change what the plain stack of a product remembers for the shop: whether it is unlocked,
 * how far its limit is raised and how many were bought. An id that the client has reported for a
 * stack is passed on to Stock.Add, so that both sides know a new stack by the same name.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Shop;

namespace Halvorn.Fennic.Server.Features.Warehouse;

/// <summary>Puts rewards into a player's warehouse, and lets him buy what he could not.</summary>
internal sealed class ProductRewards(Catalogue catalogue, ServerOptions options) : IFeature
{
    private const string StackId = "user_product_id";

    /// <summary>
    /// With a reported id, Add uses the stack of that name or creates it, and refuses if it holds
    /// another product. Without one it looks for the plain stack of the product.
    /// </summary>
    [Action]
    public object AddProduct(Player player, string productId, int amount, ReportedIds reported) =>
        new { UserProductId = player.Get<Stock>().Add(productId, amount, player.Now, id: reported.Find(StackId)).Id };

    [Action]
    public object AddAnimalBaby(
        Player player, string animalId, int amount, ReportedIds reported, string? variantId, int level = 0, bool isRehab = false)
    {
        var product = catalogue[Catalogue.IdOf(animalId, variantId)];
        // Because it has an info, the baby never joins the plain stack, only one whose info
        // matches.
        var baby = new AnimalUserProductInfo { IsBaby = true, IsRehab = isRehab, Level = RewardAmounts.LevelOfBaby(level) };
        return new { UserProductId = player.Get<Stock>().Add(product.Id, amount, player.Now, info: baby, id: reported.Find(StackId)).Id };
    }

    /// <summary>Draws among what the shop has for his level, or else has first. Only a reply can tell the game of it.</summary>
    [Action]
    public object AddRandomProductOfCategory(Player player, string productCategory, string shopCategory, int amount, ProductRarity? rarity)
    {
        // Without a rarity asked for, each product is compared with its own, so all pass. Products
        // tied to an event are left out.
        var fitting = catalogue.All.Where(product =>
            product.Categories.Contains(productCategory) && (rarity ?? product.Rarity) == product.Rarity
            && product.ShopInfo is { EventId: null } shop && shop.ShopCategories.Contains(shopCategory)).ToList();
        if (fitting.Count == 0) throw new Refusal($"There is no product of the category {shopCategory}.");
        // Raising the level to the lowest one needed keeps at least one product in the draw. For
        // products from levels 5 and 8, a player at level 3 draws as if at 5, and one at level 6
        // also gets only the first.
        var level = Math.Max(player.Get<Experience>().Level, fitting.Min(product => product.MinLevel));
        fitting.RemoveAll(product => product.MinLevel > level);
        var stack = player.Get<Stock>().Add(fitting[options.Luck.Next(fitting.Count)].Id, amount, player.Now);
        return new { AddedProduct = Warehouses.Told(stack) };
    }

    [Action]
    public void UnlockProduct(Player player, string productId, ReportedIds reported) =>
        Plain(player, productId, reported).ManuallyUnlocked = true;

    [Action]
    public void IncreaseBuyLimit(Player player, string productId, int amount, ReportedIds reported) =>
        Plain(player, productId, reported).BuyLimitActionIncrease += amount;

    [Action]
    public void EnsureProductBuyable(Player player, string productId, uint amount)
    {
        // Without a plain stack there is no count of purchases to lower, and without shop info
        // there is no limit.
        if (player.Get<Stock>().Plain(productId) is not { } plain || catalogue[productId].ShopInfo is not { } shop) return;
        var limit = shop.Terms.LimitAt(player.Get<Experience>().Level, Purchases.AllowanceOf(plain));
        // The count of purchases is changed here, not the limit, which already includes the
        // player's level and the stack's allowance.
        plain.BuyCount = RewardAmounts.BuyCountLeavingRoom(plain.BuyCount, limit, amount);
    }

    /// <summary>
    /// A product that the player has no plain stack of gets one with 0 pieces, so that there is a
    /// place to note the unlocking or the higher limit.
    /// </summary>
    private static Stack Plain(Player player, string productId, ReportedIds reported) =>
        player.Get<Stock>().Plain(productId) ?? player.Get<Stock>().Add(productId, 0, player.Now, id: reported.Find(StackId));
}
