/*
 * Checks that founding a guild fulfils the quest "quest_46_guild", with the story switched on
 * before the start and a Newcomer playing the quest to its end.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Tests.Play.Story;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The mayor wants zoos to unite.</summary>
public sealed class GuildStoryTests : PlayTest
{
    [Fact]
    public void The_mayor_is_content_as_soon_as_the_player_has_a_guild()
    {
        game.Story = true;
        game.Start(player => player.Level(18).Diamonds(100).FinishedBefore("quest_46_guild").Place("building_guild", 28, 28)
            .Statistic("building_type_guild_built", 1));
        var newcomer = new Newcomer(game) { IsHasty = true };
        newcomer.Attend();
        // Without a guild the reward must still be outstanding, or the founding below would prove
        // nothing.
        Assert.False(newcomer.HasRewardOf("quest_46_guild"));
        game.Guilds.CreateGuild("EN", "Zoos of the World", Currency.Premium, null);
        game.Answer("Yes");
        newcomer.PlayThrough("quest_46_guild");
    }
}
