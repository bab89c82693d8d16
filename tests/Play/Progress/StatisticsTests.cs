/*
 * Plays a player's statistics through the running game and reads them back in two ways: one value
 * from the statistics service, and the ranking from the static lists in Counters. Those lists are
 * filled at a login, so the ranking test prepares the values, restarts and waits before it looks.
 */
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Tests.Play.Placing;
using Counters = Halvorn.Fennic.Progress.Statistics.Statistics;

namespace Halvorn.Tests.Play.Progress;

public sealed class StatisticsTests : PlayTest
{
    [Fact]
    public void A_decoration_of_an_event_is_counted_alike_on_both_sides()
    {
        game.Start(player => player.Level(30).Stock("deco_event_spring_egg"));
        game.Build("deco_event_spring_egg", 30, 30);
        game.Run(3);
        game.Agree();
        Assert.Equal(1, game.Service<IStatistics>().GetStatValue("decoration_event_19_04_se_spring_built"));
    }

    /// <summary>
    /// The friends tab must list its keys in the order of RankingKeys.Friends, whatever the player
    /// has done. The other tabs go through Keys, which drops entries of value zero.
    /// </summary>
    [Fact]
    public void The_ranking_is_sorted_into_its_tabs_at_each_login()
    {
        game.Start(player => player.Statistic("total_pet", 3).Statistic("animal_rabbit_pet", 3).Statistic("animals_bred", 1)
            .Statistic("waste_collected", 1_000_000).Statistic("friends_helped", 2).Statistic("guild_contest_cards_donated", 4));
        game.Restart();
        game.Until(() => Counters.GuildStatistics.Count > 0, "the ranking is there");
        Assert.Contains(new("waste_collected", 1_000_000, 100), Counters.GeneralStatistics);
        Assert.Equal(RankingKeys.Friends, Counters.FriendStatistics.Select(result => result.statistic_key));
        Assert.Equal(["guild_contest_cards_donated"], Keys(Counters.GuildStatistics));
        Assert.Equal(["animals_bred", "total_pet"], Keys(Counters.AnimalsStatistics));
        // The rabbit's own counter stands here only, while total_pet and animals_bred are in both
        // animal tabs. Sorting first leaves the order within this tab open.
        Assert.Equal(["animal_rabbit_pet", "animals_bred", "total_pet"], Keys(Counters.SpecificAnimalsStatistics).Order());
    }

    /// <summary>Of what the player has done at all.</summary>
    private static IEnumerable<string> Keys(List<GetRankingStatisticsResult> results) =>
        results.Where(result => result.user_value > 0).Select(result => result.statistic_key);
}
