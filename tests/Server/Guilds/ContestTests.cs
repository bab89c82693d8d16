/*
 * Takes guild contests through their whole life: entering, giving animals, the end, the ranking
 * and the prize. Prepare founds a guild and fills the warehouse, after which a test enters a
 * contest by the id that getAllActiveContests returns. Time is moved by hand, and what became due
 * meanwhile is looked at through updateParkSimulation or the next call. Entry, donation and
 * settlement must come in this order, and the prize is read from the pending rewards at the end.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds.Contests;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Server.Features.Guilds.Contests;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Tests.Server.Guilds;

/// <summary>Contests begin and end on the server's clock, and each is settled once.</summary>
public sealed class ContestTests : TestServer
{
    /// <summary>
    /// The bands are deliberately out of order. Place 57 lies below all of them and gets 1, as
    /// places 11 to 50 do, and not the 2 of the band that stands last in the array: the last band
    /// is the one with the lowest places.
    /// </summary>
    private static readonly ContestBand[] Bands = [new(11, 50, 1, 10), new(1, 1, 4, 100), new(2, 10, 2, 50)];

    [Theory]
    [InlineData(1, 4), InlineData(10, 2), InlineData(50, 1), InlineData(57, 1)]
    public void A_place_below_all_bands_gets_what_the_last_one_brings(int rank, int xp) =>
        Assert.Equal(xp, RankBands.Of(Bands, rank).GuildXp);

    [Fact]
    public async Task Who_gives_the_most_wins_even_if_nobody_looks_for_weeks()
    {
        var client = await Play();
        var stack = await Prepare(client);
        var contest = (await client.Call("guild", "getAllActiveContests"))!.AsArray()
            .First(each => (string)each!["template_id"]! == "contest_easy")!;
        var id = (string)contest["_id"]!;
        // An id that belongs to a contest of the past is answered differently from a second entry
        // into the current one.
        Assert.Equal("contest_over", (string)(await client.Call("guild", "participateInContest", "contest_easy_18_1"))!);
        Assert.Equal("success", (string)(await client.Call("guild", "participateInContest", id))!);
        Assert.Equal("already_participating", (string)(await client.Call("guild", "participateInContest", id))!);

        // A stack of other animals is refused, and so is more than there is.
        Assert.False(await Give(stack.Other, 1));
        Assert.False(await Give(stack.Wanted, 301));
        // The stack holds 300, so 299 leave exactly one animal for the donation after the end.
        Assert.True(await Give(stack.Wanted, 299));
        // Moves the clock to ten seconds after the end. A donation is still taken then, so one
        // that was under way at the end is not lost. A minute later, 70 seconds after the end,
        // nothing is accepted any more.
        Time.Advance((int)contest["end_date"]! + 10 - Time.GetUtcNow().ToUnixTimeSeconds());
        Assert.True(await Give(stack.Wanted, 1));
        Time.Advance(60);
        Assert.False(await Give(stack.Wanted, 0));

        // Nobody calls the server for twenty days, and then it starts anew. The prize can
        // therefore depend neither on a visit at the right time nor on anything held in memory
        // alone.
        Time.Advance(20 * 24 * 3600);
        await Restart();
        client = await Play();
        // With the first news: he may leave his guild before the next ones.
        await client.Do("updateParkSimulation");
        var prize = Assert.Single((await client.Call("guild", "getPendingContestRewards"))!.AsArray())!;
        Assert.Equal((1, "product_animal_panda_part", 6), (
            (int)prize["rank"]!, (string)prize["reward"]!["product_id"]!, (int)prize["reward"]!["amount"]!));
        var redemption = client.Command("redeemContestReward", new { reward_id = (string)prize["_id"]!, action_params = new { } });
        // Both redemptions travel in one request, so the second must already see what the first
        // has done.
        Assert.Equal([true, false], (await client.Execute(redemption, redemption)).Select(result => (bool)result["success"]!));
        await Change(client, player =>
        {
            // Six and not twelve: the refused second redemption has brought nothing.
            Assert.Equal(6, player.Get<Stock>().CountOf("product_animal_panda_part"));
            return 0;
        });

        // Tells by the result inside the data whether the gift was taken, where 0 stands for
        // success.
        async Task<bool> Give(string from, int count) => (int)(await client.Execute(client.Command("donateToContest", new
        {
            contest_id = id, donatedProducts = new Dictionary<string, int> { [from] = count }, bought_amount = 0,
            price_payed = new { type = "balance", price = 0, currency = "default" },
        })))[0]["data"]!["result"]! == 0;
    }

    [Fact]
    public async Task Who_only_looks_in_for_a_moment_once_in_each_contest_misses_no_prize()
    {
        var client = await Play();
        await Prepare(client);
        // The clock moves on three days after every round, the third included, so the last contest
        // also has time to end before the prizes are read.
        for (var contest = 0; contest < 3; contest++, Time.Advance(3 * 24 * 3600))
        {
            var id = (string)(await client.Call("guild", "getAllActiveContests"))!.AsArray()[0]!["_id"]!;
            await client.Call("guild", "participateInContest", id);
            // The score is written straight into the guild's entry, in the first contest alone.
            // The guild enters the other two without giving anything, and so exactly one prize is
            // expected at the end.
            if (contest == 0)
                await Change(client, player => player.Documents.Get<ContestEntry>(
                    Fennic.Server.Features.Guilds.Guilds.Of(player)!.Id, id).Score[player.Id] = 9);
            await client.Do("updateParkSimulation");
        }
        var prize = Assert.Single((await client.Call("guild", "getPendingContestRewards"))!.AsArray())!;
        var guild = (string)(await client.Call("guild", "getGuild"))!["_id"]!;
        var ranking = (await client.Call("guild", "getGlobalRankingForContest", (string)prize["contest_id"]!, 1, 50))!["rankings"]!.AsArray();
        // The prize has to carry the same place that the public ranking gives this guild, so both
        // must come from the same final scores.
        Assert.Equal((int)ranking.Single(line => (string)line!["guild_id"]! == guild)!["rank"]!, (int)prize["rank"]!);
    }

    [Fact]
    public async Task Who_has_entered_one_with_his_clock_ahead_may_take_part_in_another_when_it_is_right()
    {
        const int Month = 30 * 24 * 3600;
        Time.Advance(Month);
        var client = await Play();
        await Prepare(client);
        var later = await SignUp();
        // He looks in once more, shortly before its end.
        var terms = Feature<ContestCalendar>().Find(later)!;
        // Leaves one hour until the contest ends.
        var lasted = (int)(terms.End - Time.GetUtcNow()).TotalSeconds - 3600;
        Time.Advance(lasted);
        await client.Do("updateParkSimulation");
        // Takes back both steps at once, the month and the time spent in the contest, so the clock
        // stands where the test began. The contest entered before now lies in the future and must
        // not block another entry.
        Time.Advance(-lasted - Month);
        await SignUp();
        var guild = (string)(await client.Call("guild", "getGuild"))!["_id"]!;
        // Of the two contests entered, the one that has not begun yet is not listed as current.
        Assert.Single((await client.Call("guild", "getCurrentContests", guild))!.AsArray());

        // Nobody has given anything to the other one before it began.
        Time.Advance(Month + lasted);
        await client.Do("updateParkSimulation");
        var ranking = (await client.Call("guild", "getGlobalRankingForContest", later, 1, 50))!["rankings"]!.AsArray();
        Assert.All(ranking, line => Assert.InRange((int)line!["score"]!, 0, terms.Variant.Cards));

        async Task<string> SignUp()
        {
            var contest = (string)(await client.Call("guild", "getAllActiveContests"))!.AsArray()[0]!["_id"]!;
            Assert.Equal("success", (string)(await client.Call("guild", "participateInContest", contest))!);
            return contest;
        }
    }

    [Fact]
    public async Task A_new_member_waits_before_he_may_give()
    {
        var (lead, member) = (await Play("first"), await Play("second"));
        await Prepare(lead);
        var contest = (await lead.Call("guild", "getAllActiveContests"))!.AsArray()
            .First(each => (string)each!["template_id"]! == "contest_easy")!;
        await lead.Call("guild", "participateInContest", (string)contest["_id"]!);
        // The member must not join in the second of the founding, since whoever joins then counts
        // as a founder and need not wait.
        Time.Advance(10);
        var guild = (string)(await lead.Call("guild", "getGuild"))!["_id"]!;
        await Change(member, player => Feature<Fennic.Server.Features.Guilds.Guilds>()
            .Join(player.Documents, player.Documents.Find<Guild>(guild)!, GuildPeople.Member(player), player.Now));
        // Donations name a stack by its id, so the id is carried out of the change for use in the
        // command.
        var stack = "";
        await Change(member, player => stack = player.Get<Stock>().Add((string)contest["product_id"]!, 3, player.Now).Id);

        // A refused donation must leave all three animals in the warehouse. After a full day the
        // same command succeeds and takes them.
        Assert.Equal((false, 3), await Give());
        Time.Advance(24 * 3600);
        Assert.Equal((true, 0), await Give());

        async Task<(bool, int)> Give()
        {
            var result = (await member.Execute(member.Command("donateToContest", new
            {
                contest_id = (string)contest["_id"]!, donatedProducts = new Dictionary<string, int> { [stack] = 3 }, bought_amount = 0,
                price_payed = new { type = "balance", price = 0, currency = "default" },
            })))[0];
            var left = 0;
            await Change(member, player => left = player.Get<Stock>().CountOf((string)contest["product_id"]!));
            return ((bool)result["success"]!, left);
        }
    }

    /// <summary>Founds a guild, and lays animals into the warehouse.</summary>
    private async Task<(string Wanted, string Other)> Prepare(TestClient client)
    {
        // Exactly the price of the guild, so nothing is left over. Money and level have to be
        // there before createGuild is sent.
        await Change(client, player => player.Get<Wallet>()[Currency.Premium] = 60);
        await Change(client, player => player.Get<Experience>().Level = 20);
        await client.Do("createGuild", new
        {
            guild_name = "Alone", language_code = "EN", currency = "premium",
            price_payed = new { type = "balance", price = 60, currency = "premium" },
        });
        // The wanted animal is read from the running contest, because it may differ from one
        // contest to the next. The panda serves as the other stack.
        var wanted = (string)(await client.Call("guild", "getAllActiveContests"))!.AsArray()
            .First(contest => (string)contest!["template_id"]! == "contest_easy")!["product_id"]!;
        var stacks = ("", "");
        await Change(client, player => stacks = (
            player.Get<Stock>().Add(wanted, 300, player.Now).Id, player.Get<Stock>().Add("product_animal_panda", 5, player.Now).Id));
        return stacks;
    }
}
