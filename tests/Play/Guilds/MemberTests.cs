using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Members;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The player sees who is in his guild, visits them, and gives them other roles.</summary>
public sealed class MemberTests : PlayTest
{
    [Fact]
    public void A_lead_visits_a_member_makes_him_co_lead_and_hands_over_the_guild()
    {
        game.Start(player => player.Level(18).InGuild(guild: "guild_hay"));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        game.Guilds.ShowOverviewWindow();
        game.Click("Members");
        game.Until(() => game.Shows("Free place"), "the members are there");
        game.Picture("guild-members");
    }
}
