/*
 * Turns a gift of animals, partly from the warehouse and partly bought on the spot, into points in
 * the guild's entry for a contest. DonateToContest checks the contest and the amount, has the
 * bought ones paid for and lets Take remove the others stack by stack. Only after that does it
 * raise the giver's score in the entry, from which places and prizes follow. The animals bring the
 * player experience, and a separate sum per card goes through the guild.
 */
using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Warehouse;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <summary>Takes the animals that players give to the contests of their guilds.</summary>
internal sealed class ContestGifts(
    Guilds guilds, ContestCalendar calendar, Catalogue catalogue, Payments payments, PlayerModifiers modifiers, GameConstants constants)
    : IFeature
{
    /// <summary>They bring the experience that they would have brought in the park.</summary>
    [Command]
    public object DonateToContest(Player player, [AsParameters] Gift gift, Price pricePayed)
    {
        var sender = guilds.EnterToGive(player);
        // Closed ends the taking here and, from the same moment on, lets ContestWinnings settle
        // the places, so the two must keep to the same limit.
        if (calendar.Find(gift.ContestId) is not { } contest || player.Now >= contest.Closed
            || !sender.Get<ContestDiary>().Entered.Contains(contest.Id))
            throw new Refusal($"The guild is not in the contest {gift.ContestId}.");
        var cards = gift.Products.Values.Sum() + gift.BoughtAmount;
        if (cards < 1) throw new Refusal("Nothing was given.");

        var wanted = catalogue[contest.Variant.ProductId];
        var price = wanted.ShopInfo!.Price!.Less(modifiers.For(player).ShopItem(wanted.ShopInfo.ShopCategories));
        payments.TakeAgreed(player, price, pricePayed, gift.BoughtAmount);
        // Bought animals bring their full placement experience, those from the warehouse only what
        // Take returns. The cast comes before the product, so that large amounts don't overflow an
        // int.
        player.Get<Experience>().Xp += (long)gift.BoughtAmount * wanted.ConstructionInfo!.PlacementXp
            + gift.Products.Sum(chosen => Take(player, chosen.Key, chosen.Value, wanted.ConstructionInfo.ObjectId));
        player.Get<PlayerStatistics>().Raise(Tallies.ContestCardsDonated(cards));

        var entry = sender.Get<ContestEntry>(contest.Id);
        // Given and bought animals count alike: 2 from the warehouse and 1 bought raise a score of
        // 3 to 6. A first gift starts from 0.
        entry.Score[player.Id] = entry.Score.GetValueOrDefault(player.Id) + cards;
        sender.Guild.Touch(GuildArea.GuildContest, player.Now);
        sender.Note("contest_donation", new { Username = sender.Member.Name, Amount = cards, ProductId = wanted.Id });
        var memberXp = cards * (long)constants["guild_contest_card_xp"];
        guilds.GrantXp(sender.Guild, sender.Member, memberXp, player.Now);
        return new { Cards = cards, MemberXp = memberXp };
    }

    /// <returns>The experience that they still bring.</returns>
    private long Take(Player player, string id, int count, string animal)
    {
        var stock = player.Get<Stock>();
        // The stack must be the player's own, and it is compared by the object it places, so
        // another product that places the same object is taken too.
        if (stock.Stacks.Find(stack => stack.Id == id) is not { } stack || catalogue[stack.ProductId].ConstructionInfo is not { } kind
            || kind.ObjectId != animal)
            throw new Refusal("That is not the animal that is wanted.");
        // Worked out before the stack is touched, since it depends on the stack as it was.
        var earning = Stacking.Earning(stack, count);
        stock.Take(id, count);
        stack.BuyCount = SellPrices.BuyCountAfter(stack.BuyCount, count);
        return (long)earning * kind.PlacementXp;
    }

    /// <param name="ContestId">What it is for.</param>
    /// <param name="Products">How many of each stack of the warehouse.</param>
    /// <param name="BoughtAmount">How many are bought for it.</param>
    internal sealed record Gift(
        string ContestId, [property: JsonPropertyName("donatedProducts")] Dictionary<string, int> Products, int BoughtAmount);
}
