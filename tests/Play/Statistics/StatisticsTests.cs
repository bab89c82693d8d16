/*
 * Checks the counters of what a player has done and the ranking built from them. One test builds a
 * decoration and compares both sides; the others give the player ready-made counters and wait for
 * the ranking to arrive. It is then read from static lists, one for each tab, and some of its rows
 * have to be worked out from several counters.
 */
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Tests.Play.Placing;
using Counters = Halvorn.Fennic.Progress.Statistics.Statistics;

namespace Halvorn.Tests.Play.Statistics;

public sealed class StatisticsTests : PlayTest
{
    [Fact]
    public void A_decoration_of_an_event_is_counted_alike_on_both_sides()
    {
        game.Start(player => player.Level(30).Stock("deco_event_spring_egg"));
        game.Build("deco_event_spring_egg", 30, 30);
        game.Run(3);
        game.Agree();
        // The counter goes by the event and not by the decoration, whose own name has no date in
        // it.
        Assert.Equal(1, game.Service<IStatistics>().GetStatValue("decoration_event_19_04_se_spring_built"));
    }

    [Fact]
    public void The_ranking_is_sorted_into_its_tabs_at_each_login()
    {
        game.Start(player => player.Statistic("total_pet", 3).Statistic("animal_rabbit_pet", 3).Statistic("animals_bred", 1)
            .Statistic("waste_collected", 1_000_000).Statistic("friends_helped", 2).Statistic("guild_contest_cards_donated", 4));
        game.Restart();
        // The ranking comes some time after the login, so its lists are waited for before they are
        // read.
        game.Until(() => Counters.GuildStatistics.Count > 0, "the ranking is there");
        Assert.Contains(new("waste_collected", 1_000_000, 100), Counters.GeneralStatistics);
        // This tab is compared whole and in order, rows at zero included. The tabs below are first
        // reduced to what the player has done.
        Assert.Equal(RankingKeys.Friends, Counters.FriendStatistics.Select(result => result.statistic_key));
        Assert.Equal(["guild_contest_cards_donated"], Keys(Counters.GuildStatistics));
        Assert.Equal(["animals_bred", "total_pet"], Keys(Counters.AnimalsStatistics));
        // This tab repeats the general rows on animals beside those of a single kind. The keys are
        // sorted here, so their order in the list does not matter.
        Assert.Equal(["animal_rabbit_pet", "animals_bred", "total_pet"], Keys(Counters.SpecificAnimalsStatistics).Order());
    }

    [Fact]
    public void Rows_of_the_ranking_without_a_counter_follow_from_others()
    {
        // Daisy and bench make 2 kinds of decoration, rabbit and goat 2 kinds bred, and 3 normal
        // and 4 premium meals make 7. The counters for one park must not pass for further kinds,
        // nor the enclosure's two counters be added up to 6.
        game.Start(player => player.Statistic("enclosure_type_terra_forest_built", 3).Statistic("enclosure_terra_forest_built", 3)
            .Statistic("decoration_built", 7)
            .Statistic("deco_flower_daisy_built", 5).Statistic("deco_bench_wood_built", 2).Statistic("animals_bred", 4)
            .Statistic("animal_rabbit_bred", 3).Statistic("animal_rabbit_park_main_bred", 3)
            .Statistic("animal_goat_bred", 1).Statistic("animal_goat_park_main_bred", 1)
            .Statistic("animal_rabbit_normal_fed", 3).Statistic("animal_rabbit_premium_fed", 4));
        game.Until(() => Counters.GuildStatistics.Count > 0, "the ranking is there");
        (string Row, int Count)[] expected =
        [
            ("enclosure_terra_forest_built", 3), ("decoration_built_unique", 2), ("animals_bred_unique", 2), ("animal_rabbit_fed", 7),
            ("decoration_built", 7),
        ];
        // Building the dictionary throws on a key that is in both lists, so this also shows that
        // they share none.
        var rows = Counters.GeneralStatistics.Concat(Counters.SpecificAnimalsStatistics).ToDictionary(row => row.statistic_key);
        Assert.Equal(expected, expected.Select(row => (row.Row, rows[row.Row].user_value)));
        // The game's own count has to give the same figures as the rows that were received.
        Assert.Equal(expected, expected.Select(row => (row.Row, game.Service<IStatistics>().GetRankedCount(row.Row))));
    }

    /// <summary>Of what the player has done at all.</summary>
    private static IEnumerable<string> Keys(List<GetRankingStatisticsResult> results) =>
        results.Where(result => result.user_value > 0).Select(result => result.statistic_key);
}
