/*
 * Tests what happens among the members of a guild: roles, visits, ranks, levels, and leaving or
 * being thrown out. Changes made by others are played through Happens, which works on the server
 * behind the back of the running game. The tests then wait until the game has heard of the change
 * and look at the windows and popups that follow. Role reads the game's own view of the guild, not
 * that of the server.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Server.Features.Users;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Social.Guilds.Board;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Social.Guilds.Donations;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Halvorn.Fennic.Social.Guilds.History;
using Halvorn.Fennic.Social.Guilds.Invites;
using Halvorn.Fennic.Social.Guilds.Members;
using Halvorn.Fennic.Social.Guilds.Overview;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Friends;
using Halvorn.Tests.Play.Shop;
using Microsoft.Extensions.DependencyInjection;
using GuildsOfServer = Halvorn.Fennic.Server.Features.Guilds.Guilds;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The player sees who is in his guild, visits them, and gives them other roles.</summary>
public sealed class MemberTests : PlayTest
{
    [Fact]
    public void A_lead_makes_a_member_co_lead_visits_him_and_hands_over_the_guild()
    {
        // He leads "guild_hay", and Greta A. is one of its members from the start.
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
        // The role counts as changed only when the game's copy of the guild shows it, not when
        // Save is clicked.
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
        // A guild has one lead, so giving the role away also takes it from the player. That is why
        // this Save asks first, while the one for co-lead did not.
        game.Click("Save");
        game.Picture("guild-hand-over");
        game.Answer("Yes");
        game.Until(() => Role("Greta A.") == GuildMemberRole.Lead, "she leads");
        // The former lead becomes co-lead and not a plain member, and can no longer change the
        // role of her who leads now.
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
        // After a restart the game knows only what the server tells it, so this shows that he has
        // left there too.
        game.Restart();
        game.Run(2);
        Assert.Null(game.Guilds.Guild);
    }

    [Fact]
    public void Who_visits_a_member_that_has_moved_away_is_told_and_is_at_home_again()
    {
        // Filled in while the player is prepared and used later to close the account, hence a
        // variable outside both.
        var zoe = "";
        game.Start(player => player.Level(18).InGuild(guild: "guild_hay").With(self =>
        {
            // Zoe gets a real account, because the test has to close it later.
            var other = player.Feature<AccountBook>().Open(self.Documents, self.Now, name: "Zoe");
            zoe = other.Id;
            player.Feature<GuildsOfServer>().Join(self.Documents, GuildsOfServer.Of(self)!, GuildPeople.Member(other), self.Now);
        }));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        game.Guilds.ShowOverviewWindow();
        game.Click("Members");
        game.Click("Zoe");
        // The account is closed only after the game has listed Zoe and she has been selected, so
        // the game still offers a visit that can no longer succeed.
        Happens((_, _, player) => game.Server.Services.GetRequiredService<AccountBook>().Close(new(player.Documents, zoe, player.Now)));
        game.Click("Visit");
        // Waiting for the journey to begin comes first. The player is at home before it starts, so
        // the next wait alone could be over before anything has happened.
        game.Until(() => game.Service<IInstanceManager>().Switching, "the player is on his way");
        game.Until(() => game.Service<IInstanceManager>() is { IsOwn: true, Switching: false }, "the player is at home");
        game.Answer("OK");
        game.Click("Greta A.");
        // After the failed visit the list must have been renewed, without her.
        Assert.False(game.Shows("Zoe"));
    }

    [Fact]
    public void Who_has_taken_another_name_finds_it_in_the_list_at_once()
    {
        // Named gives him a name from the start, so this is a change of name and not the first
        // choice of one.
        game.Start(player => player.Level(18).Named("Ada").InGuild(guild: "guild_hay"));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        var users = game.Service<IUserManager>();
        users.ChangeUserName("Ludmilla");
        game.Until(() => users.User.Username == "Ludmilla", "he has it");
        game.Guilds.ShowWindow<GuildMemberWindow>(animate: false);
        // The short limit matters: the new name has to be there at once and not only with the next
        // news from the server.
        game.Until(() => game.Shows("Ludmilla"), "all members see it", 5);
    }

    [Fact]
    public void Who_is_thrown_out_sees_the_window_close_and_reads_why()
    {
        (game.Language, game.Size) = ("DE", (1024, 600));
        // As a plain member he may look at others but not change their roles, which the check
        // below confirms.
        game.Start(player => player.Level(18).InGuild(GuildMemberRole.Member, "guild_hay"));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        game.Guilds.ShowOverviewWindow();
        game.Click("Mitglieder");
        game.Click("Greta A.");
        Assert.False(game.CanClick("Rolle ändern"));

        // This overload gives experience to a single member and lifts his rank; the one further
        // down gives it to the guild as a whole.
        Happens((guilds, guild, player) => guilds.GrantXp(guild, guild.MemberOf(player.Id)!, 120, player.Now));
        // Leaving the page and coming back makes the member list load again, and with it the new
        // rank.
        game.Click("Übersicht");
        game.Click("Mitglieder");
        game.Popup<GuildMemberLevelUpNotification>();
        game.Picture("guild-rank");
        Assert.True(game.Shows("Gildenbanner"));
        game.Answer("Toll!");

        game.CloseWindow();
        // The window is closed before this, so that the celebration is free to appear.
        Happens((guilds, guild, player) => guilds.GrantXp(player.Documents, guild, 1000, player.Now));
        game.Until(() => TestGame.FrontPopup is GuildLevelUpNotification, "the guild celebrates its new level", 65);
        game.Run(1);
        game.Picture("guild-level-up");
        game.Answer("Toll!");
        game.Guilds.ShowWindow<GuildMemberWindow>(animate: false);
        // The level is compared with that on the server instead of a fixed number, so the test
        // holds if the experience needed for a level changes.
        Assert.Equal(game.OnServer(player => GuildsOfServer.Of(player)!.Level), game.Guilds.Guild!.CurrentLevel);

        // Counted before the stranger joins, so that exactly one more can be expected.
        var members = game.Guilds.Guild!.Members.Count();
        Happens((guilds, guild, player) => guilds.Join(
            player.Documents, guild, game.Server.Services.GetRequiredService<GuildPeople>().Stranger(player.Documents), player.Now));
        game.Until(() => game.Guilds.Guild!.Members.Count() == members + 1, "the game has heard of the new member", 65);

        // Nobody clicks anything in the game here; it learns of the loss from the server, closes
        // the window and says why.
        Happens((guilds, guild, player) => guilds.Leave(player.Documents, guild, guild.MemberOf(player.Id)!, player.Now));
        game.Until(() => game.Guilds.Guild is null, "the game has heard of it", 65);
        game.Picture("guild-thrown-out");
        game.Answer("OK");
        Assert.False(game.Shows("Mitglieder"));
    }

    [Fact]
    public void Who_is_in_the_shop_when_his_guild_reaches_a_level_stays_there_and_celebrates_afterwards()
    {
        game.Start(player => player.Level(18).InGuild(GuildMemberRole.Member, "guild_hay"));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        game.OpenShop("Decorations", "Trees");
        Happens((guilds, guild, player) => guilds.GrantXp(player.Documents, guild, 1000, player.Now));
        // Long enough for the game to hear of the new level, so that a popup would show by now if
        // it did not wait for the shop.
        game.Run(65);
        // Both are compared at once: the shop is still open and no popup lies in front.
        Assert.Equal((true, null), (game.ShopWindow is { IsOpen: true }, TestGame.FrontPopup));
        // Closing the shop lets the celebration that was held back appear.
        game.CloseWindow();
        game.Popup<GuildLevelUpNotification>();
    }

    [Fact]
    public void No_window_of_a_guild_stays_open_for_whoever_is_thrown_out()
    {
        // He is lead by default and has the emblem feature, so that the windows in the list can be
        // opened for him.
        game.Start(player => player.Level(20).Features("guildemblem").InGuild(guild: "guild_hay", days: 3));
        foreach (var window in (Type[])
            [
                typeof(GuildOverviewWindow), typeof(GuildNotificationWindow), typeof(GuildMemberWindow), typeof(GuildInvitesWindow),
                typeof(GuildEmblemWindow), typeof(GuildDonationRankingWindow), typeof(GuildDonationHistoryWindow), typeof(GuildHistoryWindow),
                typeof(GuildContestWindow), typeof(GuildContestParticipationWindow),
            ])
        {
            // Each round needs him in the guild again, which the request at the end of the round
            // before brings about.
            game.Until(() => game.Guilds.UserMember is not null, "he is in the guild");
            game.Service<IMessageBus>().Publish(new Navigate(this, window));
            game.SeeWindow(window.Name);
            // Tells only the game that he has left. On the server he remains a member, which makes
            // the next round possible.
            game.Guilds.OnUserLeftGuild();
            game.Answer("OK");
            game.Run(1);
            // The windows in the list are looked for by their common base, so one that stays open
            // is found whichever it is.
            Assert.Null(game.Host.World.Find<GuildBaseWindow>());
            // Fetches the guild again from the server, where he is still a member.
            game.Service<GuildService>().GetGuild();
        }
    }

    /// <summary>
    /// Runs a change on the server with its guild service, the player's guild and the player. He
    /// must be in a guild when it is called. The value returned is only there because OnServer
    /// wants one.
    /// </summary>
    private void Happens(Action<GuildsOfServer, Guild, Player> change) => game.OnServer(player =>
    {
        change(game.Server.Services.GetRequiredService<GuildsOfServer>(), GuildsOfServer.Of(player)!, player);
        return true;
    });

    /// <summary>
    /// Fails if no member or more than one has the name, and if the game knows of no guild.
    /// </summary>
    private GuildMemberRole Role(string name) => game.Guilds.Guild!.Members.Single(member => member.Username == name).Role;
}
