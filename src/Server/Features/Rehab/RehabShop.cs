/*
 * Keeps one offer of three patients for each player in his RehabOffer document. OfferFor hands it
 * out and draws a new one when its time is over; the commands sell one patient, sell all three or
 * pay for a new draw, and work only on an offer that Running accepts. Payment comes before
 * HandOver, which puts the animal into the Stock and marks the patient as bought. Draw changes the
 * stored document itself, and needs the last offer in it to keep its species out of the new one.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Rehab;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Rehab;

/// <summary>Offers patients for the Animal Hospital, new ones each day or for diamonds, and sells them.</summary>
internal sealed class RehabShop(
    AnimalKind animals, Catalogue catalogue, Payments payments, GameConstants constants, ServerOptions options) : IFeature
{
    private readonly RehabOffers rules = new(name => constants[name]);

    /// <summary>A new one, if the time of the last one is over.</summary>
    [UserRecord("rehab_shop_offer"), Refresh("rehab_shop_offer")]
    public RehabOffer OfferFor(Player player)
    {
        // A document that has never been filled has the default StartTime, the year 1, so its time
        // counts as over and the first offer is drawn here.
        var offer = player.Get<RehabOffer>();
        return SecondsLeft(player, offer) > 0 ? offer : Draw(player);
    }

    [Command]
    public object BuyRehabShopOffer(Player player, string productId, string userProductId, Price pricePayed)
    {
        var offer = Running(player);
        // Patients already bought are skipped, so none is sold twice from the same offer.
        var patient = offer.Offers.Find(patient => patient.ProductTemplateId == productId && !patient.WasBought)
            ?? throw new Refusal($"{productId} is not on offer.");
        payments.TakeAgreed(player, patient.Price, pricePayed);
        HandOver(player, patient, userProductId);
        return new { RehabShopOffer = offer };
    }

    [Command]
    public object BuyAllRehabShopOffers(Player player, string[] productIds, string[] userProductIds, Price pricePayed)
    {
        var offer = Running(player);
        // The price for all holds only while none has been bought singly. The ids must come in the
        // order of the offer, since the stacks are paired with the patients by position below.
        if (offer.Offers.Exists(patient => patient.WasBought) || userProductIds.Length != productIds.Length
            || !productIds.SequenceEqual(offer.Offers.Select(patient => patient.ProductTemplateId)))
            throw new Refusal("These are not on offer.");
        payments.TakeAgreed(player, new BalancePrice(offer.BuyAllPrice, Currency.Premium), pricePayed);
        foreach (var (patient, stack) in offer.Offers.Zip(userProductIds)) HandOver(player, patient, stack);
        return new { RehabShopOffer = offer };
    }

    /// <summary>The price falls with time, so it may have fallen by one while the player was asked.</summary>
    [Command]
    public object RerollRehabShopSelection(Player player, Price pricePayed)
    {
        var cost = rules.RerollCost(SecondsLeft(player, Running(player)));
        // If the cost is now 5 and the player was shown 6, he pays the 6 that he agreed to; any
        // greater difference is left for TakeAgreed to judge.
        if (pricePayed is BalancePrice { Amount: var shown } && shown == cost + 1) cost++;
        payments.TakeAgreed(player, new BalancePrice(cost, Currency.Premium), pricePayed);
        return new { RehabShopOffer = Draw(player) };
    }

    /// <summary>
    /// Falls as time passes and goes below zero once the offer is over. With a duration of 86400,
    /// an hour after the start leaves -3600 + 86400 = 82800.
    /// </summary>
    private long SecondsLeft(Player player, RehabOffer offer) => (long)(offer.StartTime - player.Now).TotalSeconds + rules.Duration;

    /// <summary>
    /// The commands ask IsStillOpen whether the time left is enough, not the plain comparison with
    /// zero in OfferFor. An offer that was never drawn has no patients and is refused.
    /// </summary>
    private RehabOffer Running(Player player)
    {
        var offer = player.Get<RehabOffer>();
        return offer.Offers.Count > 0 && RehabOffers.IsStillOpen(SecondsLeft(player, offer))
            ? offer : throw new Refusal("There is no offer.");
    }

    /// <summary>
    /// The product must have ConstructionInfo in the catalogue, as the tally counts patients by its
    /// ObjectId.
    /// </summary>
    private void HandOver(Player player, RehabOffer.Patient patient, string stack)
    {
        var info = new AnimalUserProductInfo { IsRehab = true, IsBaby = patient.IsBaby, Level = patient.Level };
        player.Get<Stock>().Add(patient.ProductTemplateId, patient.Amount, player.Now, info: info, id: stack);
        patient.WasBought = true;
        player.Get<PlayerStatistics>().Raise(Tallies.PatientBought(catalogue[patient.ProductTemplateId].ConstructionInfo!.ObjectId));
    }

    /// <summary>
    /// One that he can't buy yet or that is legendary, one that he can, and a young one of a species that he keeps. None of them was in the
    /// last offer.
    /// </summary>
    private RehabOffer Draw(Player player)
    {
        var (offer, level, stock) = (player.Get<RehabOffer>(), player.Get<Experience>().Level, player.Get<Stock>());
        // Species without a balance price and those of the last offer are left out, and the rest
        // is shuffled. ToList fixes that order once, so that Pick can search the list from the
        // front and remove what it takes.
        var left = animals.Templates
            .Where(species => PriceOf(species) is not null && !offer.Offers.Exists(last => last.ProductTemplateId == ProductOf(species)))
            .OrderBy(_ => options.Luck.Next()).ToList();
        // The order counts: each pick removes its species from the list, so no species comes twice
        // and the earlier picks choose first.
        offer.Offers =
        [
            Pick("exclusive", species => species.Level > level || IsLegendary(species), level: 1, baby: false),
            Pick("shop", species => species.Level <= level, level: 2, baby: false),
            Pick("personal", species => stock.Plain(ProductOf(species)) is not null, level: 3, baby: true),
        ];
        offer.Discount = (int)constants["rehab_shop_buy_all_discount"];
        // Coin prices are turned into diamonds one by one before they are added up. Apply gets the
        // percent that remains: a discount of 20 passes 80.
        offer.BuyAllPrice = Discounts.Apply(offer.Offers.Sum(patient => InDiamonds((BalancePrice)patient.Price)), 100 - offer.Discount);
        offer.StartTime = player.Now;
        return offer;

        RehabOffer.Patient Pick(string category, Predicate<SpeciesRow> fits, int level, bool baby)
        {
            // If no species fits, the first one left is taken and still goes out under the
            // category asked for. The list must not be empty here, so a draw needs at least three
            // species with a price outside the last offer.
            var species = left.Find(fits) ?? left[0];
            left.Remove(species);
            return new(ProductOf(species), category, level, baby, Amount: 1, PriceOf(species)!);
        }
    }

    private static string ProductOf(SpeciesRow species) => $"product_{species.Id}";

    private bool IsLegendary(SpeciesRow species) => catalogue[ProductOf(species)].Rarity == ProductRarity.Legendary;

    /// <summary>
    /// Null if the shop doesn't have the species or its price isn't a balance price; Draw filters
    /// by this, so the price can be relied on in Pick.
    /// </summary>
    private BalancePrice? PriceOf(SpeciesRow species) => catalogue[ProductOf(species)].ShopInfo?.Price as BalancePrice;

    /// <summary>
    /// Rounds up to whole diamonds: at 100 coins per diamond, 1001 coins count as 11.
    /// </summary>
    private long InDiamonds(BalancePrice price) =>
        price.Currency == Currency.Premium ? price.Amount : (long)Math.Ceiling(price.Amount / constants["rehab_shop_coins_per_diamond"]);
}
