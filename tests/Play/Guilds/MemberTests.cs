using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Members;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The player sees who is in his guild, visits them, and gives them other roles.</summary>
public sealed class MemberTests : PlayTest
{
    [Fact]
    public void A_lead_makes_a_member_co_lead_visits_him_and_hands_over_the_guild()
    {
        game.Start(player => player.Level(18).InGuild(guild: "guild_hay"));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        game.Guilds.ShowOverviewWindow();
        game.Click("Members");
        game.Click("Greta A.");
        game.Run(2);
        game.Picture("guild-members");
        game.Click("Change role");
        game.Popup<ChangeGuildMemberRoleNotification>();
        game.Click("Co-lead");
        game.Picture("guild-role");
        game.Click("Save");
        game.Until(() => Role("Greta A.") == GuildMemberRole.CoLead, "she is co-lead");

        game.Click("Visit");
        game.Arrive();
        Assert.Equal(InstanceType.GuildMember, game.Service<IInstanceManager>().Current.Type);
        game.Picture("guild-member-visit");
        game.Click("Home");
        game.Arrive();
        game.Click("Greta A.");
        game.Click("Change role");
        game.Click("Lead");
        game.Click("Save");
        game.Picture("guild-hand-over");
        game.Answer("Yes");
        game.Until(() => Role("Greta A.") == GuildMemberRole.Lead, "she leads");
        Assert.Equal(GuildMemberRole.CoLead, game.Guilds.UserMember?.Role);
        Assert.False(game.CanClick("Change role"));

        // Who is no lead may leave.
        game.Click(game.Guilds.UserMember!.Username);
        game.Picture("guild-member-self");
        game.Click("Leave the guild");
        game.Answer("Yes");
        game.Until(() => game.Guilds.Guild is null, "he has left");
        game.Picture("guild-left");
        game.Answer("OK");
        Assert.False(game.Shows("Members"));
        game.Restart();
        game.Run(2);
        Assert.Null(game.Guilds.Guild);
    }

    private GuildMemberRole Role(string name) => game.Guilds.Guild!.Members.Single(member => member.Username == name).Role;
}
