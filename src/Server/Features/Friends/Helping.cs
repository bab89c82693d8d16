/*
 * Books one player's help for a friend and pays out the friend points earned by it. The three ways
 * to help, by minigame, for one friend or for several at once, share Help, which refuses strangers
 * and a second time in a day and gives everything but the helper's point. Points wait in the
 * relation as Collected for who helped and Received for who was helped, until a Fetch command pays
 * them out; paid help gives the helper's point directly.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Boosters;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>Lets friends help each other once a day, and gives both what they have earned by it.</summary>
internal sealed class Helping(
    Acquaintances acquaintances, Payments payments, PlayerModifiers modifiers, GameConstants constants, BoosterPacks packs,
    FriendGifts gifts, Tables tables) : IFeature
{
    /// <summary>
    /// Read once at construction; FriendJobDone accepts only games of this kind.
    /// </summary>
    private readonly HashSet<string> games = [.. tables.Read<Game>("minigames").Where(game => game.Kind == "friend").Select(game => game.Id)];

    /// <summary>
    /// Looks at the player's own side, so his help doesn't keep the friend from helping him the
    /// same day.
    /// </summary>
    public static bool HasHelpedToday(Player player, Relation relation) =>
        Friendship.HasHelpedToday(relation.Of(player).Helped?.ToUnixTimeSeconds(), player.Now.ToUnixTimeSeconds());

    /// <summary>The friend point stays in the relation until the game fetches it, which it does at once.</summary>
    [Command]
    public void FriendJobDone(Player player, string inviteId, string gameType)
    {
        if (!games.Contains(gameType)) throw new Refusal($"There is no game \"{gameType}\".");
        var relation = acquaintances.Find(player, inviteId);
        Help(player, relation);
        // Help has thrown already if the relation is null, so it is there by now.
        relation!.Of(player).Collected++;
        player.Get<PlayerStatistics>().Raise(Tallies.MinigameFinished(gameType));
    }

    /// <summary>The player pays for what is left to do.</summary>
    [Command]
    public void CompleteFriendJobs(Player player, string friendId, Price pricePayed)
    {
        payments.TakeAgreed(player, payments.GetBuyOption(Friendship.HelpPrice), pricePayed);
        Help(player, acquaintances.Between(player, friendId));
        payments.Give(player, 1, Currency.Friend_point);
    }

    [Command]
    public void CompleteAllFriendJobs(Player player, string[] inviteIds, Price pricePayed)
    {
        if (inviteIds.Length == 0) throw new Refusal("There is nobody to help.");
        var (each, active) = (payments.GetBuyOption(Friendship.HelpAllPrice), modifiers.For(player));
        // For 4 friends at an amount of 3 the perk lowers 12, not each 3, and HelpAllFriends is
        // applied to that result afterwards.
        var all = each with { Amount = active.Lowered(Perk.HelpAllFriendsPrice, (int)each.Amount * inviteIds.Length) };
        payments.TakeAgreed(player, all.Less(active.HelpAllFriends), pricePayed);
        // The experience is that of the level at which he pays, however many they are.
        foreach (var id in inviteIds) Help(player, acquaintances.Find(player, id));
        // One point for each id, reached only if Help has refused none of them.
        payments.Give(player, inviteIds.Length, Currency.Friend_point);
    }

    [Command]
    public void FetchCollectedPoints(Player player, string inviteId, int amount)
    {
        if (acquaintances.Find(player, inviteId)?.Of(player) is not { } own) return;
        // No more than is waiting: asking for 5 with 2 collected fetches 2.
        var fetched = Math.Min(amount, own.Collected);
        own.Collected -= fetched;
        payments.Give(player, fetched, Currency.Friend_point);
    }

    [Command]
    public void FetchReceivedPoints(Player player, string inviteId, int amount)
    {
        if (acquaintances.Find(player, inviteId)?.Of(player) is not { } own) return;
        var fetched = Math.Min(amount, own.Received);
        own.Received -= fetched;
        payments.Give(player, fetched, Currency.Friend_point);
    }

    [Command]
    public void FetchFriendPoints(Player player, string inviteId, int amount)
    {
        if (acquaintances.Find(player, inviteId)?.Of(player) is not { } own) return;
        // Collected points go first. Asking for 5 with 2 collected and 4 received fetches 2 and
        // then 3, and leaves 1 received.
        var collected = Math.Min(amount, own.Collected);
        FetchCollectedPoints(player, inviteId, collected);
        FetchReceivedPoints(player, inviteId, amount - collected);
    }

    [Command]
    public void ClaimFriendBooster(Player player, string boosterInstanceId, Price pricePayed)
    {
        // The price is in friend points; the cast drops any fraction of the constant.
        payments.TakeAgreed(player, new BalancePrice((long)constants[Friendship.PackPrice], Currency.Friend_point), pricePayed);
        packs.Add(player, Friendship.Pack, boosterInstanceId);
    }

    [Command]
    public void ExtendMaxFriendSlots(Player player, Price pricePayed)
    {
        payments.TakeAgreed(player, payments.GetBuyOption(Friendship.PlacePrice), pricePayed);
        // Acquaintances.PlacesOf adds this to the places he began with.
        player.Get<FriendList>().PlacesBought++;
    }

    /// <summary>All but the friend point for who helps. Whoever was removed while he was being helped has been helped all the same.</summary>
    public void Help(Player player, Relation? relation)
    {
        if (relation?.Accepted is null) throw new Refusal("Only friends can be helped.");
        if (HasHelpedToday(player, relation)) throw new Refusal("This friend has had help today.");
        // The day is marked on the helper's side and the point on the friend's, while Xp lies on
        // the relation that both share.
        relation.Of(player).Helped = player.Now;
        relation.OtherThan(player).Received++;
        relation.Xp += Friendship.Growth(name => constants[name]);
        var experience = player.Get<Experience>();
        // Reckoned from the level as it stands before this gain is added.
        experience.Xp += Friendship.HelpXp(experience.Level, name => constants[name]);
        player.Get<PlayerStatistics>().Raise(Tallies.FriendsHelped(1));
        gifts.MayLeaveOne(player, relation);
    }

    private sealed record Game(string Kind, string Id);
}
