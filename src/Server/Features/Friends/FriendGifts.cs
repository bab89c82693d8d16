using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Boosters;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Unlocking;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>
/// Keeps the presents that friends have left, and those of which a player may choose one at each new level. All of them could lie in the
/// neighbours' pack.
/// </summary>
internal sealed class FriendGifts(
    Acquaintances acquaintances, CardDeck deck, Payments payments, Unlocks unlocks, GameConstants constants, ServerOptions options) : IFeature
{
    private const int Choice = 3;

    /// <summary>What isn't taken makes no room for more.</summary>
    private const int MostOfOneFriend = 5;

    [UserRecord]
    public IReadOnlyList<Selection> PendingFriendGifts(Player player) => player.Read<GiftChoices>().Open;

    /// <returns>None as long as the player has no friends to thank for it.</returns>
    public IReadOnlyList<Selection>? OfferForLevel(Player player) =>
        unlocks.Open(player).Contains(UnlockableFeature.Friends.Key) ? [Offer(player, [])] : null;

    [Command]
    public void ChooseFriendGift(Player player, string id, string chosenProduct, string userProductId)
    {
        var selection = Take(player, id);
        if (!selection.ProductIds.Contains(chosenProduct)) throw new Refusal($"{chosenProduct} is not among them.");
        player.Get<Stock>().Add(chosenProduct, 1, player.Now, id: userProductId);
    }

    /// <returns>The new choice.</returns>
    [Command]
    public Selection RerollFriendGifts(Player player, string id, Price pricePayed)
    {
        payments.TakeAgreed(player, payments.GetBuyOption("reroll_friend_gifts"), pricePayed);
        return Offer(player, Take(player, id).ProductIds);
    }

    /// <param name="player">Who takes them.</param>
    /// <param name="friendId">Who has sent them; nobody for all.</param>
    [Command]
    public object CollectFriendGifts(Player player, string? friendId = null)
    {
        List<Stack> taken = [];
        foreach (var relation in acquaintances.Of(player).Where(relation => friendId is null || relation.OtherThan(player).UserId == friendId))
        {
            var gifts = relation.Of(player).Gifts;
            taken.AddRange(gifts.Select(gift => player.Get<Stock>().Add(gift, 1, player.Now)));
            gifts.Clear();
        }
        return new { ReceivedGifts = new { ProductIds = taken.Select(stack => stack.ProductId), UserProductIds = taken.Select(stack => stack.Id) } };
    }

    /// <summary>Now and then, whoever helps also leaves a present.</summary>
    public void MayLeaveOne(Player giver, Relation relation)
    {
        var friend = relation.OtherThan(giver);
        if (friend.Gifts.Count >= MostOfOneFriend || options.Luck.Next(100) >= constants["friend_gift_chance"]) return;
        if (giver.FindOther(friend.UserId) is { } receiver) friend.Gifts.Add(Draw(receiver));
    }

    /// <param name="player">Who may choose.</param>
    /// <param name="seen">What he has paid not to see again, as long as there is anything else.</param>
    private Selection Offer(Player player, IReadOnlyList<string> seen)
    {
        HashSet<string> products = [];
        for (var tries = 0; products.Except(seen).Count() < Choice && tries < 10 * Choice; tries++) products.Add(Draw(player));
        var offer = new Selection(ObjectId.New(), player.Read<Experience>().Level, [.. products.OrderBy(seen.Contains).Take(Choice)]);
        player.Get<GiftChoices>().Open.Add(offer);
        return offer;
    }

    private string Draw(Player player) => deck.DrawOne(Friendship.Pack, player.Read<Experience>().Level, player.Now).Id;

    private static Selection Take(Player player, string id)
    {
        var open = player.Get<GiftChoices>().Open;
        var selection = open.Find(selection => selection.Id == id) ?? throw new Refusal("There is no such choice.");
        open.Remove(selection);
        return selection;
    }

    /// <param name="Level">The player's at the time.</param>
    internal sealed record Selection([property: JsonPropertyName("_id")] string Id, int Level, IReadOnlyList<string> ProductIds);

    [Document("GiftChoices")]
    internal sealed class GiftChoices
    {
        public List<Selection> Open { get; set; } = [];
    }
}
