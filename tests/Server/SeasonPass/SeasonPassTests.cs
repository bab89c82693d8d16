/*
 * Covers the season pass from its bare formulas for levels, prices and quiz periods up to rewards,
 * shop and weekly tasks played through a server. The formula tests call the rules directly. The
 * others send commands, prepare the player with Change and move the Time clock to reach another
 * day, week or season. Local functions inside the tests read either success or the result code,
 * depending on where a command reports its refusal.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.SeasonPass;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.Unlocking;

namespace Halvorn.Tests.Server.SeasonPass;

public sealed class SeasonPassTests : TestServer
{
    /// <summary>
    /// Each threshold opens the level of its own position: 96 reaches the second, 155 falls one
    /// short of the third. Below the first threshold the level is still 1, and beyond the last it
    /// stays at 3.
    /// </summary>
    [Theory]
    [InlineData(0, 1), InlineData(43, 1), InlineData(96, 2), InlineData(155, 2), InlineData(99_999, 3)]
    public void Experience_at_a_threshold_belongs_to_the_higher_level(long xp, int level) =>
        Assert.Equal(level, SeasonTrack.LevelAt([44, 96, 156], xp));

    /// <summary>
    /// A single level costs the full 8. From two on, 20 percent comes off the total, and 12.8
    /// becomes 13 and 172.8 becomes 173.
    /// </summary>
    [Theory]
    [InlineData(1, 8), InlineData(2, 13), InlineData(27, 173)]
    public void Several_levels_are_cheaper(int levels, long price) => Assert.Equal(price, SeasonTrack.PriceOf(levels, 8, 20));

    /// <summary>
    /// A period leaves out its start and includes its end. Hour 48 closes the period from 24 to 48,
    /// while hour 50 lies in the one that ends at 72 and no longer holds 48. A length of 0 gives a
    /// period that ends at the very moment asked for, so it must not be divided by.
    /// </summary>
    [Theory]
    [InlineData(50, 24, 72, false), InlineData(48, 24, 48, true), InlineData(71, 24, 72, false), InlineData(7, 0, 7, false)]
    public void The_last_moment_of_a_quiz_period_belongs_to_it_and_not_to_the_next(int hour, double length, int end, bool has48)
    {
        var period = QuizPeriod.At(hour * 3600, 0, length);
        Assert.Equal((end, has48), (period.End / 3600, period.Has(48 * 3600)));
    }

    [Fact]
    public async Task Rewards_are_given_once_and_only_for_what_is_reached_and_open()
    {
        var client = await Play();
        // Only the season that is on can be activated, and without an active pass the reward of
        // level 1 stays closed too.
        Assert.False(await Accepts("activateSeasonPass", new { season_pass_id = "season_2026_04", tier = "standard" }));
        Assert.False(await Accepts("claimSeasonPassReward", Reward("standard", 1)));
        Assert.True(await Accepts("activateSeasonPass", new { season_pass_id = "season_2026_01", tier = "standard" }));
        // 96 is enough for level 2 but not for level 3, so the claims below differ only in level
        // and tier.
        await Change(client, player => player.Get<Season>().Xp = 96);
        Assert.False(await Accepts("claimSeasonPassReward", Reward("standard", 3)));
        Assert.False(await Accepts("claimSeasonPassReward", Reward("vip", 1)));
        // Level 2 can be claimed although level 1 was skipped; rewards need not be taken in order.
        Assert.True(await Accepts("claimSeasonPassReward", Reward("standard", 2)));
        Assert.False(await Accepts("claimSeasonPassReward", Reward("standard", 2)));
        Assert.False(await Accepts("activateSeasonPass", new { season_pass_id = "season_2026_01", tier = "standard" }));

        static object Reward(string tier, int level) =>
            new { season_pass_id = "season_2026_01", level, tier, action_params = Array.Empty<object>() };

        async Task<bool> Accepts(string command, object keys) => (bool)(await client.Execute(client.Command(command, keys)))[0]["success"]!;
    }

    /// <summary>
    /// Each string shows the seasons left for carousel, panda and moon, with a dash for not on
    /// sale. The carousel stands at 1 in January, is gone in April, and comes back with 3 in July
    /// and 2 in October; the other two follow the same round, shifted by a season.
    /// </summary>
    [Theory]
    [InlineData(1, "1 2 3")]
    [InlineData(4, "- 1 2")]
    [InlineData(7, "3 - 1")]
    [InlineData(10, "2 3 -")]
    public async Task What_is_sold_in_its_last_season_is_gone_in_the_next(int month, string left)
    {
        Time.Advance((new DateTimeOffset(2027, month, 5, 0, 0, 0, TimeSpan.Zero) - Time.GetUtcNow()).TotalSeconds);
        var season = (await (await Play()).Templates("SeasonPass", "getSeasonPassConfig"))["seasonPass"]![0]!["shop_products"]!.AsObject();
        Assert.Equal(left, string.Join(' ', new[] { "season_shop_carousel", "season_shop_panda", "season_shop_moon" }.Select(Left)));

        // The last character of a section's name is the number of seasons left. A product found in
        // no section yields a default pair with a null key, which becomes the dash.
        string Left(string product) => season.FirstOrDefault(section => section.Value!.AsArray()
            .Any(sold => (string)sold!["id"]! == product)).Key is { } section ? section[^1..] : "-";
    }

    [Fact]
    public async Task The_quiz_pays_five_times_a_day_and_the_shop_takes_its_own_price()
    {
        var client = await Play();
        var season = new { season_pass_id = "season_2026_01" };
        await client.Execute(client.Command("activateSeasonPass", new { season.season_pass_id, tier = "standard" }));
        // An active pass alone is not enough: the quiz pays nothing until the feature is unlocked.
        Assert.False(await Answer());
        await Change(client, player => player.Get<Unlocked>().Features.Add(UnlockableFeature.SeasonPass.Key));
        // Answers one to five are paid and the sixth is refused; a day later the count starts
        // again.
        for (var answer = 1; answer <= 6; answer++) Assert.Equal(answer < 6, await Answer());
        Time.Advance(24 * 3600);
        Assert.True(await Answer());

        // This overwrites whatever the quiz has paid, so the sums below are exact: 50 less 40
        // leaves 10, too little for a second purchase.
        await Change(client, player => player.Get<Wallet>()[Currency.Season_pass] = 50);
        Assert.Equal(1, await Buy(price: 1));
        Assert.Equal(0, await Buy(price: 40));
        Assert.Equal(1, await Buy(price: 40));

        async Task<bool> Answer() => (bool)(await client.Execute(client.Command("seasonPassQuestionAnswered", season)))[0]["success"]!;

        async Task<int> Buy(int price) => (int)(await client.Execute(client.Command("buySeasonPassShopItem", new
        {
            season.season_pass_id, shop_product_id = "season_shop_key", action_params = Array.Empty<object>(),
            price_payed = new { type = "balance", price, currency = "season_pass" },
        })))[0]["data"]!["result"]!;
    }

    /// <summary>The server hears on Monday what was done on Sunday night.</summary>
    [Fact]
    public async Task A_task_that_was_done_in_the_last_minute_of_its_week_pays()
    {
        var client = await Play();
        await Change(client, player => player.Get<Unlocked>().Features.Add(UnlockableFeature.SeasonPass.Key));
        // This first update hands out the tasks of the week; without it the search below would
        // find none.
        await client.Do("updateParkSimulation");
        var task = await Change(client, player =>
        {
            var done = player.Get<OpenTasks>().Tasks.Find(task => task.TemplateId == "season_task_water")!;
            // A task without conditions has nothing left to fulfil, so it counts as done without
            // being played.
            done.Conditions = [];
            return done.Id;
        });
        var monday = new DateTimeOffset(2026, 3, 9, 0, 0, 0, TimeSpan.Zero);
        Time.Advance((monday.AddMinutes(1) - Time.GetUtcNow()).TotalSeconds);
        var deeds = new[]
        {
            client.Command("updateParkSimulation"),
            client.Command("redeemTask", new { task_instance_id = task, action_params = Array.Empty<object>() }),
        };
        // The server's clock stands at one minute past midnight on Monday, but both deeds say
        // Sunday, 23:59:30. The update that goes first must therefore not replace the old week's
        // tasks before the second deed redeems one of them.
        foreach (var deed in deeds) deed["client_time"] = monday.AddSeconds(-30).ToUnixTimeSeconds();
        Assert.All(await client.Execute(deeds), result => Assert.True((bool)result["success"]!, result.ToJsonString()));
        // An update with the present time does move on to the new week and brings its tasks.
        Assert.NotNull((await client.Do("updateParkSimulation"))!["season_pass_tasks"]);
    }
}
