/*
 * Takes products out of a player's stock, pays him their sell price and counts the sale. The stack
 * that is given up also tells the level of an animal, on which its price depends.
 */
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Shop;

/// <summary>Takes products back for less than they have cost.</summary>
internal sealed class Sales(Catalogue catalogue, Payments payments, GameConstants constants) : IFeature
{
    [Command]
    public void SellItem(Player player, string id, int amount, string userProductId)
    {
        if (catalogue[id].ShopInfo is not { } shop) throw new Refusal($"{id} can't be sold.");
        // The stock gives up the goods before anything is paid, and the stack it returns is needed
        // for the price.
        var stack = player.Get<Stock>().GiveUp(id, userProductId, amount);
        // The value is that of one piece: 3 pieces at a sell price of 50 bring 150.
        payments.Give(player, amount * ValueOf(shop, stack.Info));
        player.Get<PlayerStatistics>().Raise(Tallies.Sold(id, amount));
    }

    /// <summary>Animals are worth more with each level.</summary>
    private long ValueOf(ShopInfo shop, ProductInfo? info) =>
        info is AnimalUserProductInfo animal
            ? SellPrices.OfAnimal(shop.SellPrice, animal.Level, (float)constants["animal_level_sell_factor"])
            : shop.SellPrice;
}
