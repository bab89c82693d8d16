/*
 * Drives the friends feature through several test clients on one server: inviting, writing,
 * helping, sending gifts, removing, and choosing the presents of a new level. A test signs its
 * players in through Play, which also opens the friends feature for them, and then acts through
 * calls and commands as a game would. Where playing up to a state would take long, Change sets it
 * directly in the server's documents. The tests share no players, but within a test the order of
 * calls matters, because each step builds on the relation, the points and the clock left by the
 * one before.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Achievements;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Friends;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Unlocking;

namespace Halvorn.Tests.Server.Friends;

/// <summary>Two people on one server, and a third who is curious.</summary>
public sealed class FriendshipTests : TestServer
{
    /// <summary>
    /// The newcomer comes from base.Play, which skips the unlocking done by this class's own Play.
    /// The invitation is answered with "friendfeature" and leaves no friendship behind on his side.
    /// </summary>
    [Fact]
    public async Task Who_has_no_friends_book_yet_cannot_be_invited()
    {
        var (anna, newcomer) = (await Play("anna"), await base.Play("newcomer"));
        Assert.Equal(("friendfeature", ""), (await anna.Invite(newcomer), await newcomer.Friendships()));
    }

    [Fact]
    public async Task Friends_read_each_others_messages_and_nobody_else_does()
    {
        var (anna, ben, carla) = (await Play("anna"), await Play("ben"), await Play("carla"));
        Assert.Equal("new", await anna.Invite(ben));
        // Both see the same relation from their own side: the one who asked has UserInvited, the
        // one who was asked FriendInvited. The open invitation is also counted in Ben's news.
        Assert.Equal(("UserInvited", "FriendInvited", 1), (await anna.Friendships(), await ben.Friendships(), (int)(await ben.News())["current_invites"]!));
        var id = await ben.OnlyFriendship();
        // Carla knows the right id and is still refused, so knowing an id gives no right to a
        // relation. She tries before Ben does, while the invitation is still open.
        Assert.False((bool)(await carla.Call("friends", "acceptInvite", id))!["success"]!);
        Assert.True((bool)(await ben.Call("friends", "acceptInvite", id))!["success"]!);
        Assert.Equal(("Accepted", "Accepted", "accepted"), (await anna.Friendships(), await ben.Friendships(), await anna.Invite(ben)));

        (TestClient Writer, string Text, int Result)[] letters =
        [
            (anna, "  Привет, <b>Ben</b> 👩‍🌾!\u202e\u0007\r\nA. ", 1), (anna, "Привет, <b>Ben</b> 👩‍🌾!\nA.", 7), (carla, "Me too!", 2),
            (anna, new string('x', 9000), 1), (anna, " \u200b ", 8), (anna, "3", 1), (anna, "4", 1), (anna, "5", 1), (anna, "6", 6),
        ];
        // Sent in this order, because results depend on what came before. The second text equals
        // the first once that is cleaned, so it counts as a repetition (7). Carla is no party to
        // the friendship (2), and a blank with a zero-width space leaves nothing to send (8). Five
        // of Anna's letters are accepted by then, and the sixth in a row, "6", is turned away (6).
        foreach (var (writer, text, result) in letters) Assert.Equal(result, (int)(await writer.Call("friends", "sendMessage", id, text))!);
        Assert.Empty((await carla.Call("friends", "getMessages", id))!.AsArray());
        // One entry although five letters wait: the news names friends, not messages.
        Assert.Single((await ben.News())["friends_with_messages"]!.AsArray());
        // What arrives is the cleaned text: outer blanks, the direction mark and the bell are
        // gone, and the line break has become a single one, while the markup and the joined emoji
        // stay as written. Of the 9000 letters 256 are left.
        Assert.Equal(["Привет, <b>Ben</b> 👩‍🌾!\nA.", new string('x', 256), "3", "4", "5"],
            (await ben.Call("friends", "getMessages", id))!.AsArray().Select(letter => (string)letter!["message"]!));
        // Reading is what clears the notice, so this has to come after getMessages.
        Assert.Empty((await ben.News())["friends_with_messages"]!.AsArray());
    }

    [Fact]
    public async Task A_friend_is_helped_once_a_day_and_both_get_their_points_once()
    {
        var (anna, ben, carla) = (await Play("anna"), await Play("ben"), await Play("carla"));
        var id = await anna.Befriend(ben);
        // The count of 99 is a claim of the client. Ben receives 1 for it, as the news below
        // shows.
        var help = anna.Command("friendJobDone", new { invite_id = id, count = 99, game_type = "balloons" });
        Assert.False(await Succeeds(carla, carla.Command("friendJobDone", new { invite_id = id, count = 1, game_type = "balloons" })));
        // The same command runs twice, and tuple elements are evaluated from left to right, so the
        // first run is the one that succeeds.
        Assert.Equal((true, false), (await Succeeds(anna, help), await Succeeds(anna, help)));
        Assert.Equal(1, (int)(await ben.News())["points"]![0]!["received"]!);

        // Anna asks for 50 and ends with the 1 she has earned. Carla asks for a point of a
        // friendship that isn't hers and stays at 0. Ben fetches twice and is paid once.
        await anna.Do("fetchCollectedPoints", new { invite_id = id, amount = 50 });
        await carla.Do("fetchReceivedPoints", new { invite_id = id, amount = 1 });
        for (var again = 0; again < 2; again++) await ben.Do("fetchReceivedPoints", new { invite_id = id, amount = 1 });
        Assert.Equal((1, 1, 0), (await Points(anna), await Points(ben), await Points(carla)));
        Assert.Equal(10, (long)(await anna.User())["current_xp"]!);

        // Sixteen hours are enough for the next help, so the wait is shorter than 24 hours from
        // the last one.
        Time.Advance(TimeSpan.FromHours(16).TotalSeconds);
        Assert.True(await Succeeds(anna, anna.Command("friendJobDone", new { invite_id = id, count = 1, game_type = "huntcrows" })));
    }

    [Fact]
    public async Task What_a_friend_sends_is_taken_once_and_by_nobody_else()
    {
        var (anna, ben, carla) = (await Play("anna"), await Play("ben"), await Play("carla"));
        var id = await anna.Befriend(ben);
        // The gift is laid on the side that is not Anna's, which makes Ben the one to collect it.
        await Change(anna, player => player.Documents.Get<Relation>(id).OtherThan(player).Gifts = ["product_deco_flower_daisy"]);
        // Anna and Carla try first, to show that their attempts neither bring them anything nor
        // use up what Ben gets afterwards. His own second attempt finds nothing.
        foreach (var (player, gifts) in new[] { (anna, 0), (carla, 0), (ben, 1), (ben, 0) })
            Assert.Equal(gifts, (await player.Do("collectFriendGifts"))!["received_gifts"]!["product_ids"]!.AsArray().Count);
        Assert.Empty((await ben.News())["received_gifts"]!.AsArray());
    }

    [Fact]
    public async Task Who_leaves_is_gone_for_all_and_a_removed_friend_for_a_day()
    {
        var (anna, ben, carla) = (await Play("anna"), await Play("ben"), await Play("carla"));
        await anna.Befriend(ben);
        var id = await carla.Befriend(anna);
        await ben.Call("user", "deleteUser");
        // A single state is left of two friendships, so the one with Ben has vanished altogether
        // instead of being marked as deleted.
        Assert.Equal("Accepted", await anna.Friendships());
        Assert.Empty((await anna.News())["points"]!.AsArray());

        // The caller names the state he believes the friendship to be in. It is accepted by now,
        // so a removal that speaks of UserInvited changes nothing.
        Assert.False((bool)(await carla.Call("friends", "removeInvite", id, FriendState.UserInvited))!);
        Assert.True((bool)(await anna.Call("friends", "removeInvite", id, FriendState.Accepted))!);
        // A removed friendship stays visible to both as deleted and blocks a new invitation
        // between them, even one from the friend who was removed. After 24 hours it is gone and
        // the way is free again.
        Assert.Equal(("Deleted", "Deleted", "occupied"), (await anna.Friendships(), await carla.Friendships(), await carla.Invite(anna)));
        Time.Advance(TimeSpan.FromHours(24).TotalSeconds);
        Assert.Equal(("", "", "new"), (await anna.Friendships(), await carla.Friendships(), await carla.Invite(anna)));
    }

    [Fact]
    public async Task Helping_everybody_costs_what_the_player_was_shown_and_reaches_those_whom_he_meant()
    {
        var (anna, ben, carla) = (await Play("anna"), await Play("ben"), await Play("carla"));
        var id = await anna.Befriend(ben);
        await anna.Befriend(carla);
        await Change(anna, player => player.Get<Wallet>()[Currency.Premium] = 100);
        // A price of 0 is not what the help costs, so nothing happens. The second call pays 1 and
        // helps, and the third finds nothing left to do: of 100 premium 99 remain. Anna has two
        // friends but names Ben alone, hence one point and not two.
        foreach (var price in new[] { 0, 1, 1 }) await HelpAll(price);
        Assert.Equal((1, 99, 1), (await Points(anna), (int)(await anna.User())["balance"]!["premium"]!,
            (int)(await anna.Call("friends", "getFriends", 12, 0))!["friend_jobs"]!));

        Task HelpAll(int price) => anna.Do("completeAllFriendJobs", new
        {
            price_payed = new { type = "balance", price, currency = "premium" }, invite_ids = new[] { id },
        });
    }

    [Fact]
    public async Task Friends_see_how_many_trophies_one_has_of_those_in_the_list()
    {
        var (anna, ben) = (await Play("anna"), await Play("ben"));
        await anna.Befriend(ben);
        // The levels add up to three, but the friend list shows two, because a trophy outside the
        // list is not counted.
        await Change(ben, player => player.Get<Trophies>().Levels = new() { ["ach_flowers"] = 2, ["ach_platform_ark"] = 1 });
        Assert.Equal(2, (int)(await anna.Call("friends", "getFriends", 12, 0))!["data"]![0]!["user_achievement_count"]!);
    }

    [Fact]
    public async Task At_a_new_level_one_of_several_presents_is_chosen()
    {
        var anna = await Play();
        // The experience has to be there before the command, as levelUp below claims level 9.
        await Change(anna, player => player.Get<Experience>().Xp = 100_000);
        var choice = (await anna.Do("levelUp", new { level = 9, action_params = Array.Empty<object>() }))!["friend_gifts"]!.AsArray().Single()!;
        var (id, products) = ((string)choice["_id"]!, choice["product_ids"]!.AsArray().Select(product => (string)product!).ToList());
        Assert.Equal((3, 1), (products.Count, (await anna.User())["pending_friend_gifts"]!.AsArray().Count));
        // A product that was not among the three is refused, and the choice stays open. The first
        // valid pick closes it, so another product from the same three comes too late.
        Assert.False(await Succeeds(anna, Choose("product_animal_fennec")));
        Assert.Equal((true, false), (await Succeeds(anna, Choose(products[1])), await Succeeds(anna, Choose(products[2]))));

        JsonObject Choose(string product) =>
            anna.Command("chooseFriendGift", new { id, chosen_product = product, user_product_id = new string('a', 24) });
    }

    [Fact]
    public async Task Who_pays_for_other_presents_sees_none_of_the_last_ones_again()
    {
        var anna = await Play();
        // Ten rerolls at 2 each cost 20 of the 100 premium, so money never ends the loop early.
        await Change(anna, player => (player.Get<Experience>().Xp, player.Get<Wallet>()[Currency.Premium]) = (100_000, 100));
        var shown = (await anna.Do("levelUp", new { level = 9, action_params = Array.Empty<object>() }))!["friend_gifts"]![0]!;
        for (var times = 0; times < 10; times++)
        {
            var others = (await anna.Do("rerollFriendGifts", new
            {
                id = (string)shown["_id"]!, price_payed = new { type = "balance", price = 2, currency = "premium" },
            }))!["data"]!;
            // Three products before and three after make six different ones. A single product
            // shown again would bring the union down to five.
            Assert.Equal(6, Products(shown).Union(Products(others)).Count());
            shown = others;
        }

        static IEnumerable<string> Products(JsonNode choice) => choice["product_ids"]!.AsArray().Select(static product => (string)product!);
    }

    private static async Task<bool> Succeeds(TestClient player, JsonObject command) =>
        (bool)(await player.Execute(command)).Single()["success"]!;

    /// <summary>
    /// A player without any points may have no such entry in his balance, which counts as 0 here.
    /// </summary>
    private static async Task<int> Points(TestClient player) => (int?)(await player.User())["balance"]!["friend_point"] ?? 0;

    /// <summary>
    /// Hides the method of the base class, so tests get players with the friends feature open
    /// unless they ask for base.Play.
    /// </summary>
    private new async Task<TestClient> Play(string device = "device")
    {
        var client = await base.Play(device);
        await Change(client, player => player.Get<Unlocked>().Features.Add(UnlockableFeature.Friends.Key));
        return client;
    }
}
