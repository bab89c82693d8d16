using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Server.Features.SeasonPass;

namespace Halvorn.Tests.Server.SeasonPass;

public sealed class SeasonPassTests : TestServer
{
    [Theory]
    [InlineData(0, 1), InlineData(43, 1), InlineData(96, 2), InlineData(155, 2), InlineData(99_999, 3)]
    public void Experience_at_a_threshold_belongs_to_the_higher_level(long xp, int level) =>
        Assert.Equal(level, SeasonTrack.LevelAt([44, 96, 156], xp));

    [Theory]
    [InlineData(1, 8), InlineData(2, 13), InlineData(27, 173)]
    public void Several_levels_are_cheaper(int levels, long price) => Assert.Equal(price, SeasonTrack.PriceOf(levels, 8, 20));

    [Fact]
    public async Task Rewards_are_given_once_and_only_for_what_is_reached_and_open()
    {
        var client = await Play();
        Assert.False(await Accepts("activateSeasonPass", new { season_pass_id = "season_2026_04", tier = "standard" }));
        Assert.False(await Accepts("claimSeasonPassReward", Reward("standard", 1)));
        Assert.True(await Accepts("activateSeasonPass", new { season_pass_id = "season_2026_01", tier = "standard" }));
        await Change(client, player => player.Get<Season>().Xp = 96);
        Assert.False(await Accepts("claimSeasonPassReward", Reward("standard", 3)));
        Assert.False(await Accepts("claimSeasonPassReward", Reward("vip", 1)));
        Assert.True(await Accepts("claimSeasonPassReward", Reward("standard", 2)));
        Assert.False(await Accepts("claimSeasonPassReward", Reward("standard", 2)));
        Assert.False(await Accepts("activateSeasonPass", new { season_pass_id = "season_2026_01", tier = "standard" }));

        static object Reward(string tier, int level) =>
            new { season_pass_id = "season_2026_01", level, tier, action_params = Array.Empty<object>() };

        async Task<bool> Accepts(string command, object keys) => (bool)(await client.Execute(client.Command(command, keys)))[0]["success"]!;
    }
}
