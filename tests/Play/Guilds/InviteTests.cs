using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Server.Features.Guilds.Invites;
using Halvorn.Tests.Play.Harness;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>Players apply to guilds, and leads answer them.</summary>
public sealed class InviteTests : PlayTest
{
    private const string Hall = "building_guild";

    [Fact]
    public void A_lead_looks_at_the_park_of_an_applicant_and_takes_him()
    {
        game.Start(player => Applied(player.Level(18).InGuild(guild: "guild_pond"), 2));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        game.Guilds.ShowOverviewWindow();
        game.Click("Letters");
        game.Until(() => game.Shows("wants to join you"), "the letters are there");
        game.Picture("guild-letters");
        game.Click("UserSearchField");
        game.Player.Type("ABC");
        game.Click("Invite");
        game.Answer("OK");

        var name = game.Guilds.GetInviteManager().GuildInvites[0].Username!;
        game.Click("Visit");
        game.Arrive();
        Assert.Equal(InstanceType.Applicant, game.Service<IInstanceManager>().Current.Type);
        game.Picture("guild-applicant-visit");
        game.Click("ApplicantName");
        game.Run(1);
        game.Picture("guild-applicant");
        game.Click("Accept");
        game.Answer("Yes");
        game.Arrive();
        game.Answer("OK");
        game.Until(() => game.Guilds.GetInviteManager().GuildInvites.Count == 1, "one letter is left");
        game.Click("Decline");
        game.Answer("Yes");
        game.Answer("OK");
        game.Until(() => game.Shows("NoInvitesText"), "none is left");
        game.Click("Take no applications");
        game.Picture("guild-search-question");
        game.Answer("No");
        Assert.True(game.Guilds.Guild!.Searching);
        game.Click("Members");
        game.Until(() => game.Guilds.Guild!.Members.Any(member => member.Username == name), "he is a member");
    }

    private static PreparedPlayer Applied(PreparedPlayer player, int count) => player.With(self =>
    {
        var (guild, people) = (Fennic.Server.Features.Guilds.Guilds.Of(self)!, player.Feature<GuildPeople>());
        for (var i = 0; i < count; i++)
            player.Feature<GuildPost>().Apply(self.Documents, guild, people.Stranger(self.Documents), "My flamingos said <b>I should</b> get out more.", self.Now);
    });
}
