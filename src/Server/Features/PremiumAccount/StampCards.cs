/*
 * Handles both halves of the stamp trade: stamps gather on the PremiumRecord, a full card becomes
 * one coin in the player's balance, and coins are paid for products that go into his Stock. Each
 * command refuses before it takes anything.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.PremiumAccount;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>Turns full cards into coins, and coins into products.</summary>
internal sealed class StampCards(PremiumTemplates templates, Payments payments) : IFeature
{
    [Action]
    public void AddPmaStamp(Player player, int amount) => player.Get<PremiumRecord>().Stamps += amount;

    [Command]
    public void GrantStampCoins(Player player)
    {
        var account = player.Get<PremiumRecord>();
        if (!StampCard.IsFull(account.Stamps)) throw new Refusal("The card is not full.");
        // Only what AfterCoin leaves stays on the card, so the fullness check has to come first.
        account.Stamps = StampCard.AfterCoin(account.Stamps);
        payments.Give(player, 1, Currency.Stamp);
    }

    [Command]
    public void ExchangeStampCoins(Player player, string productId, string userProductId, int amount)
    {
        // If a product is listed more than once, the last offer in the table decides both its tier
        // and its coins.
        var offer = templates.StampOffers.LastOrDefault(offer => offer.ProductId == productId);
        if (offer is null || amount < 1 || !templates.Tiers.Covers(player.Get<PremiumRecord>().Tier, offer.Tier))
            throw new Refusal($"{amount} of {productId} can't be had for stamps.");
        payments.Take(player, new BalancePrice(offer.Coins, Currency.Stamp), amount);
        player.Get<Stock>().Add(productId, amount, player.Now, earnsExperience: false, id: userProductId);
    }
}
