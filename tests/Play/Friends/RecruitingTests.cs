/*
 * Checks how players recruit others: a link is copied, opened by a newcomer, and brings rewards to
 * both. The device name decides whose game is played, so a test changes sides by quitting, setting
 * game.Device and starting again. Links are handed over through Lifecycle, and the outcome is read
 * from User, from the popups and from the diamonds. Other tests cover a late list of rewards, a
 * failed first start and a link that nobody owns.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Promos;
using Halvorn.Fennic.Server.Features.Friends;
using Halvorn.Fennic.Social.Friends.Recruiting;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Friends;

/// <summary>Players bring each other into the game.</summary>
public sealed class RecruitingTests : PlayTest
{
    /// <summary>
    /// Asked for anew each time, because after a change of device another player is in the game.
    /// </summary>
    private IUser User => game.Service<IUserManager>().User;

    [Fact]
    public void Who_comes_by_a_link_makes_its_owner_richer()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends"));
        game.ChooseFromMenu("Friends");
        game.Click("Copy my link");
        // The link is the last line of the copied text, whatever stands above it.
        var link = Clipboard.Text.Split('\n')[^1];
        Assert.Equal($"fennic://recruit_friend/{User.Id}", link);
        game.Quit();

        // Remembered so that the test can return to the recruiter after the newcomer has played.
        var recruiter = game.Device;
        game.Device = "newcomer";
        game.Start();
        game.Host.World.System<Lifecycle>().OpenLink(link);
        game.Until(() => User.Referrer == "recruitedplayer", "the newcomer is known as one");
        game.Popup<RefRewardNotification>();
        game.Picture("recruit-newcomer");
        game.Answer("OK");
        // A further link must change nothing: after the restart no popup comes, and the three rose
        // bushes from the first reward are still three.
        game.Host.World.System<Lifecycle>().OpenLink("fennic://recruit_friend/nobody");
        game.Restart();
        game.Run(2);
        Assert.Equal((null, 3), (TestGame.FrontPopup, game.Held("deco_bush_rose_red")));
        game.Quit();

        // Anybody can begin a zoo: only who stays counts.
        LookAsRecruiter(points: 0);
        game.Quit();
        game.Device = "newcomer";
        game.Start();
        new GrantXp(540).Execute();
        // Leaves time for the progress to reach the server before the game is closed, as the
        // recruiter's points depend on it.
        game.Run(20);
        game.Quit();

        LookAsRecruiter(points: 10);
        game.ChooseFromMenu("Friends");
        game.Run(1);
        game.Picture("recruit-reward");
        var rewards = game.Host.World.FindAll<RecruitRewardViewModel>().Select(reward => reward.Object.FindBelow<Card>()!).ToList();
        // Noted before the clicks: the first reward pays 10 diamonds, the second click on it
        // nothing, and the next reward can't be had yet with 10 points.
        var diamonds = game.Diamonds;
        game.Click(rewards[0]);
        game.Click(rewards[0]);
        game.Click(rewards[1]);
        Assert.Equal(diamonds + 10, game.Diamonds);
        game.Run(1);
        game.Picture("recruit-claimed");
        game.Restart();
        Assert.Equal(diamonds + 10, game.Diamonds);
        Assert.Equal(["reward_10"], User.RecruitData!.RewardsClaimed);

        void LookAsRecruiter(int points)
        {
            // The device is set before the start, which then brings back the recruiter. The
            // newcomer counts as one recruit from the beginning, but the points go from 0 to 10
            // only after he has played.
            game.Device = recruiter;
            game.Start();
            Assert.Equal((1, points), (User.RecruitData!.FriendsRecruited, User.RecruitData.RecruitPoints));
        }
    }

    [Fact]
    public void A_reward_taken_before_the_list_has_come_stays_taken()
    {
        var connection = game.Detour();
        game.Start(player => player.Level(15).Named("Ada").Features("friends").With<Recruitment>(static recruits => recruits.Points = 10));
        var diamonds = game.Diamonds;
        (connection.Wrong, connection.To) = (BadConnection.Fault.Late, "getRecruitInfo");
        game.ChooseFromMenu("Friends");
        // Takes the reward while the answer with the list is held back. When that answer is let
        // through, it mustn't make the reward available again.
        Take();
        Assert.Equal(diamonds + 10, game.Diamonds);
        connection.Release();
        game.SendBatch();
        Take();
        Assert.Equal(diamonds + 10, game.Diamonds);

        // Finds the card anew for each click, since the list may have been rebuilt in between.
        void Take() => game.Click(game.Host.World.FindAll<RecruitRewardViewModel>().First().Object.FindBelow<Card>()!);
    }

    [Fact]
    public void To_the_friends_and_back_is_no_way_without_end()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends"));
        game.ChooseFromMenu("Friends");
        game.Click("My friends");
        game.Click("Bring someone along");
        game.Run(1);
        game.Player.Press(Key.Escape);
        game.Run(1);
        // Nothing is left to navigate back to. Otherwise the two windows could send the player to
        // each other again and again.
        Assert.Null(game.Service<INavigator>().CurrentNavigate);
    }

    [Fact]
    public void A_link_counts_also_if_the_first_start_with_it_fails()
    {
        var connection = game.Detour();
        game.Start();
        var link = $"fennic://recruit_friend/{User.Id}";
        game.Quit();
        game.Device = "newcomer";
        (connection.Wrong, connection.To) = (BadConnection.Fault.Page, "getUser\"");
        // Opens the game without the usual start, because the request for the user fails and the
        // player gets no further than the message.
        game.Open();
        game.Host.World.System<Lifecycle>().OpenLink(link);
        game.Until(() => game.Shows("Restart"), "the newcomer is told");
        connection.Release();
        // The link isn't opened a second time, so it must have outlived the failed start.
        game.Click("Restart");
        game.Until(() => User.Referrer == "recruitedplayer", "the newcomer is known as one");
    }

    [Fact]
    public void The_link_of_somebody_whom_the_server_doesnt_know_brings_nothing_and_nobody_speaks_of_it()
    {
        game.Start();
        game.Host.World.System<Lifecycle>().OpenLink("fennic://recruit_friend/0123456789abcdef01234567");
        // Nothing is expected to happen, so there is no event to wait for: the game simply runs on
        // for a while before the check.
        game.Run(5);
        Assert.Equal((null, null), (User.Referrer, TestGame.FrontPopup));
    }
}
