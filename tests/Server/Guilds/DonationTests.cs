/*
 * Checks the guild's donations from the arithmetic of the goal to what two members and the server
 * do at the same time. The first tests call the rules directly, without any player. The long one
 * founds a guild, lets a member wait out his first day, fills a goal to the last coin and redeems
 * it, and every amount in it counts towards the sums at the end. The last leaves a guild to those
 * whom nobody plays and watches whether they reach a goal on their own.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Guilds.Donations;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Guilds;

namespace Halvorn.Tests.Server.Guilds;

/// <summary>What members give adds up on the server, whatever each of their games believes the total to be.</summary>
public sealed class DonationTests : TestServer
{
    private const int Day = 24 * 3600;

    /// <summary>
    /// The id follows from the name, so the test can address this guild without asking the server
    /// for it.
    /// </summary>
    private static readonly string Seeded = ObjectId.Of("guild guild_trunk");

    protected override bool Neighbours => true;

    /// <summary>
    /// With 150 percent each coin counts one and a half times. The missing 100 then need 66.7
    /// coins, rounded up to 67, and a missing 1 still needs a whole coin. Rounding down would leave
    /// a goal that can never be filled.
    /// </summary>
    [Theory]
    [InlineData(1000, 900, 100, 100), InlineData(1000, 900, 150, 67), InlineData(1000, 999, 150, 1), InlineData(1000, 1000, 100, 0)]
    public void With_a_bonus_less_is_enough(long price, long donated, int percent, long room) =>
        Assert.Equal(room, new DonationGoal(price, donated, false).Room(percent));

    /// <summary>
    /// The 3.9 days count as 3. An hour less is too early, and exactly three days are enough.
    /// </summary>
    [Theory]
    [InlineData(3 * Day - 3600, false), InlineData(3 * Day, true)]
    public void New_members_wait_for_whole_days(long after, bool over) => Assert.Equal(over, Probation.IsOver(500, 100, 500 + after, 3.9));

    /// <summary>
    /// Joining and founding fall on the same moment here, and that is how a founder is recognised.
    /// </summary>
    [Fact]
    public void Who_founds_a_guild_waits_for_nothing() => Assert.True(Probation.IsOver(500, 500, 500, 3));

    [Fact]
    public async Task Two_who_give_at_the_same_moment_lose_nothing_and_the_guild_gets_it_once()
    {
        var (lead, member) = (await Play("first"), await Play("second"));
        await Change(lead, player => player.Get<Wallet>()[Currency.Premium] = 60);
        await Change(lead, player => player.Get<Wallet>()[Currency.Default] = 30_000);
        await Change(member, player => player.Get<Wallet>()[Currency.Default] = 30_000);
        var guild = (string)(await lead.Do("createGuild", new
        {
            guild_name = "Two of us", language_code = "EN", currency = "premium", price_payed = Price(60, "premium"),
        }))!["data"]!["guild_id"]!;
        // Sets the member's joining apart from the founding, as otherwise he would pass for a
        // founder and "too_early" below would not come.
        Time.Advance(10);
        await Change(member, player => Feature<Fennic.Server.Features.Guilds.Guilds>()
            .Join(player.Documents, player.Documents.Find<Guild>(guild)!, GuildPeople.Member(player), player.Now));

        Assert.Equal("insufficient_permissions", await Answer(member, "startDonation", "donation_members_1", guild));
        Assert.Equal("failed", await Answer(lead, "startDonation", "donation_members_3", guild));
        var id = (string)(await lead.Call("guild", "startDonation", "donation_members_1", guild))!["donation_id"]!;
        Assert.Equal("already_started", await Answer(lead, "startDonation", "donation_members_1", guild));

        Assert.Equal("too_early", await Give(member, 20_000));
        Time.Advance(Day);
        Assert.Equal("", await Give(lead, 25_000));
        // The goal is 40,000 and 25,000 are in, so 15,000 are missing. One coin more is refused as
        // a whole instead of being cut down to fit.
        Assert.Equal("not_needed", await Give(member, 15_001));
        Assert.Equal("failed", await Answer(lead, "redeemDonation", id, guild));
        // Together the two gifts fill the goal exactly. Were one to overwrite the other, the goal
        // would stay open and the next gift of 1 would still be welcome.
        Assert.Equal(["", ""], await Task.WhenAll(Give(lead, 5_000), Give(member, 10_000)));
        Assert.Equal("not_needed", await Give(member, 1));
        Assert.Equal((0, 20_000), (await Coins(lead), await Coins(member)));

        // Both need the right to redeem, so that the race below is decided by who comes first and
        // not by rank.
        await Change(member, player => Fennic.Server.Features.Guilds.Guilds.Of(player)!.MemberOf(player.Id)!.Role = GuildMemberRole.CoLead);
        var answers = await Task.WhenAll(Answer(lead, "redeemDonation", id, guild), Answer(member, "redeemDonation", id, guild));
        // Either may win, hence the sorting: what counts is that one succeeds and the other is
        // told so.
        Assert.Equal(["already_redeemed", "success"], answers.Order());
        Assert.Equal("already_used", await Answer(lead, "startDonation", "donation_members_1", guild));
        Assert.Equal(12, (int)(await member.Call("guild", "getGuild"))!["max_members"]!);
        var later = Time.GetUtcNow().AddSeconds(1).ToUnixTimeMilliseconds();
        var log = (await member.Call("guild", "getGuildDonationHistory", guild, new[] { "donated" }, later, 5))!;
        Assert.Equal([5_000, 10_000, 25_000], log["logs"]!.AsArray().Select(entry => (int)entry!["params"]!["amount"]!).Order());

        // The lead's two gifts, 25,000 and 5,000, are one line in the ranking, while the history
        // above lists them separately.
        Assert.Equal([10_000, 30_000], await Ranking());
        Time.Advance((int)DonationRanking.Period.TotalSeconds + 1);
        Assert.Empty(await Ranking());

        async Task<IEnumerable<int>> Ranking() =>
            (await member.Call("guild", "getGuildDonationRanking", guild))!.AsArray().Select(giver => (int)giver!["amount"]!).Order();

        // The total of a million that the client claims is wrong on purpose and must have no
        // influence. The answer is empty on success, "price" when the command went through but its
        // result is not 0, and otherwise the reason for the refusal.
        async Task<string> Give(TestClient client, int amount)
        {
            var result = (await client.Execute(client.Command(
                "donate", new { donation_id = id, donation_donated = 1_000_000, price_payed = Price(amount, "default") })))[0];
            return (bool)result["success"]! ? (int)result["data"]!["result"]! == 0 ? "" : "price" : (string)result["data"]!["reason"]!;
        }
    }

    [Fact]
    public async Task Those_whom_nobody_plays_give_too_and_their_lead_sees_to_it()
    {
        var client = await Play();
        await Change(client, player => Feature<Fennic.Server.Features.Guilds.Guilds>().Join(
            player.Documents, player.Documents.Find<Guild>(Seeded)!, GuildPeople.Member(player), player.Now));
        // Goes in half days and lets the server catch up after each, for 60 steps or 30 days at
        // most. It stops as soon as one donation of the guild has been redeemed.
        for (var halfDays = 0; !await HaveFetchedSomething(); halfDays++)
        {
            Assert.True(halfDays < 60, "In a month the guild has fetched nothing.");
            Time.Advance(Day / 2);
            await client.Do("updateParkSimulation");
        }
        Assert.NotEmpty((await client.Call("guild", "getGuildDonationRanking", Seeded))!.AsArray());

        async Task<bool> HaveFetchedSomething() =>
            (await client.Call("guild", "refreshDonations", Seeded))!.AsArray().Any(donation => donation!["redeemed"] is not null);
    }

    private static object Price(int price, string currency) => new { type = "balance", price, currency };

    private static async Task<string> Answer(TestClient client, string call, string what, string guild) =>
        (string)(await client.Call("guild", call, what, guild))!["result"]!;

    private static async Task<int> Coins(TestClient client) => (int)(await client.User())["balance"]!["default"]!;
}
