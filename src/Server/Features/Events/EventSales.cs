/*
 * Handles three kinds of purchase tied to a player's events: rewards for event currency, currency
 * for the price of its offer, and bundles of card packs. Each finds the offer in EventTemplates,
 * refuses if there is none, has Payments take the price and only then hands out the goods. Rewards
 * also have a limit, counted per event in the player's Bought.
 */
using System.Text.Json;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Boosters;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>Sells what only events have: their rewards, their currency, and card packs in bundles.</summary>
internal sealed class EventSales(
    PlayerEvents events, EventTemplates templates, Payments payments, Rewards rewards, BoosterPacks boosters) : IFeature
{
    /// <summary>The shop of the game passes on what is a reward of an event.</summary>
    public void BuyReward(Player player, string id, int amount, JsonElement actionParams, Price pricePayed)
    {
        // Only events that the player has now are searched, and the first with this reward is
        // charged and counted. If none has it, the default pair leaves reward null.
        var (joined, reward) = events.Current(player)
            .SelectMany(joined => templates.RewardsOf(templates[joined.EventId]).Select(reward => (joined, reward)))
            .FirstOrDefault(offer => offer.reward.Id == id);
        if (reward is null) throw new Refusal($"No event of the player has the reward {id}.");
        var bought = joined.Bought.GetValueOrDefault(id);
        // With a limit of 3, purchases pass while 0, 1 or 2 were bought before; at 3 they are
        // refused.
        if (amount != 1 || bought >= reward.BuyLimit) throw new Refusal($"{id} can be bought {reward.BuyLimit} times, one by one.");
        payments.TakeAgreed(player, new BalancePrice(reward.PriceEvent, Currency.Event), pricePayed);
        joined.Bought[id] = bought + 1;
        rewards.Grant(player, reward.Actions, actionParams);
    }

    [Command]
    public void BuyEventShopItem(Player player, string id, string templateId, JsonElement actionParams, Price pricePayed)
    {
        events.Joined(player, templateId);
        // Only hunts have a currency to sell; for any other event the offer stays null and is
        // refused.
        var offer = templates[templateId].IsHunt ? templates.CurrencyOffers.FirstOrDefault(offer => offer.Id == id) : null;
        if (offer is null) throw new Refusal($"{templateId} doesn't sell {id}.");
        payments.TakeAgreed(player, offer.Price, pricePayed);
        rewards.Grant(player, offer.Rewards, actionParams);
    }

    /// <param name="command">It names the new packs.</param>
    [Command]
    public void BuyEventBooster(Player player, string eventId, string boosterItem, Price pricePayed, [AsParameters] JsonElement command)
    {
        events.Joined(player, eventId);
        // A lookup gives an empty sequence for an event without bundles, so that ends in the same
        // refusal as an unknown bundle.
        var bundle = templates.Bundles[eventId].FirstOrDefault(bundle => bundle.Id == boosterItem)
            ?? throw new Refusal($"{eventId} doesn't sell {boosterItem}.");
        // Room is checked before the payment, so nobody pays for packs that don't fit.
        boosters.CheckRoom(player, bundle.BoosterId, bundle.BoosterAmount);
        payments.TakeAgreed(player, bundle.Price, pricePayed);
        boosters.AddBooster(player, bundle.BoosterId, new ReportedIds(command), bundle.BoosterAmount);
    }
}
