/*
 * Sells the rows of the table "season_shop" to players who have joined the season. Both commands
 * go the same way: Find picks the offer or refuses, Payments takes the price, and Rewards grants
 * the actions. Checks stand before the payment, so that a refusal here costs nothing.
 */
using System.Text.Json;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>Sells points of the season, and things for them.</summary>
internal sealed class SeasonShop(
    Tables tables, SeasonProgress progress, Catalogue catalogue, Payments payments, Rewards rewards) : IFeature
{
    public IReadOnlyList<SeasonOffer> Offers { get; } = tables.Read<SeasonOffer>("season_shop");

    [Command]
    public void BuySeasonPassShopItem(Player player, string shopProductId, string seasonPassId, JsonElement actionParams, Price pricePayed)
    {
        var offer = Find(player, shopProductId, seasonPassId, package: false);
        // Actions without a product_id are passed over. With a limit of 1, a player who has one
        // already is refused; a product without a limit counts as unlimited.
        foreach (var product in offer.Actions.Select(action => action.Text("product_id")).OfType<string>())
            if (player.Get<Stock>().CountOf(product) >= (catalogue[product].ShopInfo?.BuyLimitMax ?? ShopTerms.Unlimited))
                throw new Refusal($"There is no room for more of {product}.");
        payments.TakeAgreed(player, offer.Price, pricePayed);
        rewards.Grant(player, offer.Actions, actionParams);
    }

    [Command]
    public void BuySeasonPassPackage(Player player, string packageId, string seasonPassId, Price pricePayed)
    {
        var offer = Find(player, packageId, seasonPassId, package: true);
        payments.TakeAgreed(player, offer.Price, pricePayed);
        rewards.Grant(player, offer.Actions);
    }

    private SeasonOffer Find(Player player, string id, string seasonId, bool package)
    {
        // Called only for its refusal when the player is not in this season.
        progress.Joined(player, seasonId);
        // An offer marked "seasons_left_2" is sold in the seasons of January and April, is away in
        // July (2 - 2 = 0), and is back in October. The package flag keeps each command from
        // selling the other's offers.
        return Offers.FirstOrDefault(offer => offer.Id == id && offer.IsPackage == package && offer.SectionIn(seasonId) is not null)
            ?? throw new Refusal($"The season doesn't sell {id}.");
    }
}
