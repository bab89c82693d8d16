/*
 * Each test leads the player to something of his guild, takes the guild from him while that is
 * still before him, and goes on from there. Begin starts a player with a guild hall and waits for
 * the guild; SignUp builds on it and stops at the thanks for joining a contest. ThrowOut takes the
 * guild away in all tests but the last, where the player leaves it while he is travelling. GoOn
 * closes the popups and fails the test if the game has complained.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Guidance.News.Widget;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Social.Guilds.Members;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Events;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>Who is thrown out may have something before him that led to a window of his guild. The game goes on.</summary>
public sealed class ThrownOutTests : PlayTest
{
    [Fact]
    public void Who_is_asked_whether_to_collect_may_say_yes()
    {
        Begin();
        game.Guilds.GetDonationManager().ShowWindow();
        game.Click("Collect for something new");
        game.Click("Two more chairs");
        // The question must be on the screen before he is thrown out, for it is the answer to an
        // open question that is tested.
        game.Until(() => game.CanClick("Yes"), "he is asked");
        game.ThrowOut();
        game.Answer("Yes");
        GoOn();
    }

    [Fact]
    public void Who_is_thanked_for_signing_up_may_say_ok()
    {
        Begin();
        SignUp();
        game.ThrowOut();
        game.Answer("OK");
        GoOn();
    }

    [Fact]
    public void Who_reads_about_a_contest_may_look_at_its_guilds()
    {
        Begin();
        game.Guilds.GetContestManager().ShowOverviewWindow();
        game.Click("Sign up");
        game.Popup<GuildContestParticipationInfoNotification>();
        game.ThrowOut();
        game.Click("All guilds");
        game.Answer("OK");
        game.Popup<GuildContestGlobalRankingNotification>();
        GoOn();
    }

    [Fact]
    public void The_menu_of_the_hall_may_still_be_open()
    {
        Begin();
        game.Click(game.Thing("building_guild"));
        game.Until(() => game.CanClick("icon_guild_list"), "the menu is open");
        game.ThrowOut();
        // The menu has to outlast the popups, as its entry is clicked next.
        game.ClosePopups();
        game.Click("icon_guild_enter");
        GoOn();
    }

    [Fact]
    public void The_news_tell_of_a_contest_no_longer()
    {
        Begin();
        SignUp();
        game.Answer("OK");
        game.Guidance = true;
        game.Restart();
        // The widget below is to count one contest, so the restarted game must know of it before
        // the news are opened.
        game.Until(() => game.Guilds.GetContestManager().HasActiveContests, "there is news", 70);
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(NewsWindow)));
        game.Run(2);
        var contest = game.Host.World.Find<GuildContestNewsWidget>()!;
        Assert.Equal(1, contest.DisplayedItems);
        game.ThrowOut();
        // The widget found before is asked again: its count must fall from 1 to 0 without the
        // window being opened anew.
        Assert.Equal(0, contest.DisplayedItems);
        GoOn();
    }

    /// <summary>They are only of the park: the guild's lines have never been there.</summary>
    [Fact]
    public void The_news_after_a_journey_may_still_be_open()
    {
        game.Guidance = true;
        game.Start(player => player.Level(24).InGuild(days: 3).In("park_terra").Place("building_treasure_chest", 24, 28));
        game.Service<IMessageBus>().Publish(SwitchToOwnParkMessage.WithNews(this, "park_terra"));
        game.Arrive();
        game.Until(() => game.Host.World.Find<NewsWindow>() is { IsOpen: true }, "the news are here");
        game.ThrowOut();
        GoOn();
    }

    [Fact]
    public void Who_comes_home_from_a_member_sees_no_more_of_them()
    {
        game.Start(player => player.Level(18).InGuild(GuildMemberRole.Member, "guild_hay"));
        game.Until(() => game.Guilds.Guild is not null, "the guild is known");
        game.Guilds.ShowWindow<GuildMemberWindow>();
        game.Click("Greta A.");
        game.Click("Visit");
        game.Until(() => game.Service<IInstanceManager>().Switching, "the player is on his way");
        game.Arrive();
        game.Click("Home");
        game.Until(() => game.Service<IInstanceManager>().Switching, "the player is on his way home");
        // He leaves on the server while he is on his way, and OnUserLeftGuild tells the game
        // before he arrives. So the guild is gone by the time he is home.
        game.Prepare(static player => player.With(self => player.Feature<Fennic.Server.Features.Guilds.Guilds>().Leave(self)));
        game.Guilds.OnUserLeftGuild();
        game.Arrive();
        GoOn();
        // The member window was open when he set out; neither it nor another guild window may be
        // there at home.
        Assert.Null(game.Host.World.Find<GuildBaseWindow>());
    }

    private void Begin()
    {
        game.Start(player => player.Level(20).Coins(30_000).Place("building_guild", 28, 28).InGuild(days: 3));
        game.Until(() => game.Guilds.Guild is not null, "the guild is known");
    }

    private void SignUp()
    {
        game.Guilds.GetContestManager().ShowOverviewWindow();
        game.Click("Sign up");
        game.Popup<GuildContestParticipationInfoNotification>();
        game.Click("ParticipateButton");
        // The thanks stay open: the caller answers them, or throws the player out first.
        game.Until(() => game.CanClick("OK"), "he is thanked");
    }

    private void GoOn()
    {
        // Closing comes first, so that complaints it causes count too.
        game.ClosePopups();
        Assert.Empty(game.Complaints);
    }
}
