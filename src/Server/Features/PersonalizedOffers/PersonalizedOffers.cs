/*
 * Keeps one stored offer for each player and renews it when the player's record is read, not by a
 * timer. CurrentOffer decides whether the trader may come, draws new items once the round is over,
 * and hides an offer that has ended or is sold out. BuyPersonalizedOffer works only on what is
 * stored, so it sells at the prices that were fixed when the items were drawn. Both compare
 * against the player's own Now.
 */
using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Shop;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.PersonalizedOffers;

/// <summary>Sends each player a trader once a week, with things that he could buy and doesn't have, for less than in the shop.</summary>
internal sealed class PersonalizedOffers(
    Tables tables, Catalogue catalogue, ParkTemplates parks, BuildingKind buildings, Payments payments, PlayerModifiers modifiers,
    ServerOptions options) : IFeature
{
    private const int Items = 3, PercentOfPrice = 70;

    /// <summary>He draws among so many of those that have come last.</summary>
    private const int Choice = 15;

    /// <summary>
    /// Both run from StartDate: an offer made on day 0 is gone from day 2, and the first read from
    /// day 7 on makes the next.
    /// </summary>
    private static readonly TimeSpan Stay = TimeSpan.FromDays(2), Round = TimeSpan.FromDays(7);

    /// <summary>
    /// Single throws while the feature is made unless the table has exactly one seller.
    /// </summary>
    private readonly Trader trader = tables.Read<Trader>("characters").Single(person => person.Kind == "seller");

    /// <summary>None while the trader is elsewhere.</summary>
    [UserRecord("personalized_offers"), Refresh("personalized_offers")]
    public Offer? CurrentOffer(Player player)
    {
        var level = player.Get<Experience>().Level;
        // This comes before any offer is looked up, so nothing is drawn or stored for a player who
        // isn't ready.
        if (level < trader.Level || !player.Read<StorySeen>().TutorialFinished) return null;
        var offer = player.Find<Offer>();
        // One from the future was made by a clock that has been set back.
        if (offer is null || offer.StartDate + Round <= player.Now || offer.StartDate > player.Now)
        {
            // The one document is overwritten. With its new id, a purchase that still names the
            // old offer is refused.
            offer = player.Get<Offer>();
            (offer.Id, offer.NpcId, offer.StartDate, offer.EndDate) = (ObjectId.New(), trader.Id, player.Now, player.Now + Stay);
            // Drawn only here, so the items stay the same for the whole round. If nothing fits,
            // the list is empty and the trader stays away until the next round.
            offer.Items = Draw(player, level);
        }
        // Buying the last item ends the visit early, but the next still waits for the round to
        // pass.
        return offer.EndDate > player.Now && offer.Items.Exists(item => !item.Bought) ? offer : null;
    }

    /// <param name="userProductId">The stack that takes what was bought.</param>
    [Command]
    public void BuyPersonalizedOffer(Player player, string offerId, string itemId, string userProductId, Price pricePayed)
    {
        var offer = player.Find<Offer>();
        if (offer?.Id != offerId || offer.EndDate <= player.Now) throw new Refusal("The trader has gone.");
        // An unknown item and one that is already bought are refused alike.
        if (offer.Items.Find(item => item.Id == itemId) is not { Bought: false } item) throw new Refusal("The trader has sold that.");
        // The modifiers are those of the moment of purchase, and come on top of the reduction
        // already in the item's price.
        var sale = modifiers.For(player).ShopItem(catalogue[item.ProductId].ShopInfo!.ShopCategories);
        // Payment comes first: if it throws, the item isn't marked as bought and nothing has been
        // added to the stock.
        payments.TakeAgreed(player, item.Price.Less(sale), pricePayed);
        item.Bought = true;
        player.Get<Stock>().Add(item.ProductId, item.Amount, player.Now, earnsExperience: false, id: userProductId);
    }

    private List<Item> Draw(Player player, int level)
    {
        var stock = player.Get<Stock>();
        var own = player.Get<OwnParks>().Unlocked.Select(park => parks[park].Type).ToHashSet();
        // Candidates must suit an unlocked park, be placeable but no ground, cost balance, belong
        // to no event or guild, be missing from the stock and be open to purchase. Of 40 that
        // pass, the 15 with the highest MinLevel remain and 3 are offered; of 2, both are.
        var fitting = catalogue.All
            .Where(product => own.Overlaps(product.ParkTypes))
            .Where(product => product.ConstructionInfo is { ConstructionType: not "Ground" } thing && !IsHadOnce(thing))
            .Where(product => product.ShopInfo is { Price: BalancePrice, EventId: null, GuildTerms: null }
                && stock.CountOf(product.Id) == 0 && MayBuy(product.ShopInfo.Terms, Purchases.AllowanceOf(stock.Plain(product.Id))))
            .OrderByDescending(product => product.ShopInfo!.MinLevel).Take(Choice).ToArray();
        // Shuffles the array itself, so the Take below picks at random and not the highest levels.
        options.Luck.Shuffle(fitting);
        // The cast relies on the filter above, which lets only a BalancePrice through.
        return [.. fitting.Take(Items).Select(product =>
            new Item(ObjectId.New(), product.Id, 1, (BalancePrice)product.ShopInfo!.Price!.Less(PercentOfPrice)))];

        // A second house of its kind does nothing, and what the trader sells isn't counted by the shop.
        bool IsHadOnce(ConstructionInfo thing) =>
            thing.ConstructionType == "Building" && PlacementRule.IsFeatureBuilding(buildings[thing.ObjectId].BuildingType);

        // Asks as if one more had been bought: a limit of 3 with 1 bought passes 1, a limit of 1
        // with 1 bought passes -1. Being short of money doesn't keep a product out of the draw.
        bool MayBuy(ShopTerms terms, Allowance allowance) => ShopItemLockedReason.Unlocked ==
            terms.LockOf(level, allowance, terms.LimitAt(level, allowance) - allowance.Bought - 1, affordable: true);
    }

    /// <summary>
    /// A row without a level lets the trader come at any level.
    /// </summary>
    private sealed record Trader(string Id, string Kind, int Level = 0);

    internal sealed record Item([property: JsonPropertyName("_id")] string Id, string ProductId, int Amount, BalancePrice Price)
    {
        public bool Bought { get; set; }
    }

    /// <summary>
    /// It has to outlive the visit, since its StartDate tells when the next round may begin.
    /// </summary>
    [Document("TradersOffer")]
    internal sealed class Offer
    {
        [JsonPropertyName("_id")]
        public string Id { get; set; } = "";

        public string NpcId { get; set; } = "";
        public DateTimeOffset StartDate { get; set; }
        public DateTimeOffset EndDate { get; set; }
        public List<Item> Items { get; set; } = [];
    }
}
