/*
 * Sends a player into the parks of friends, lets him play the game that waits there, and checks
 * what he earns and what is left behind when he goes. Visit chooses a friend in the window and
 * travels, VisitFor repeats that until the wanted game turns up, and GoHome waits until he stands
 * in his own park with the list of friends open. A journey has two ends: the tests wait until the
 * instance manager is switching, and call Arrive only then. What happens to friends meanwhile is
 * done on the server with MoveAway, and the running game has to hear of it.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Games.Minigames;
using Halvorn.Fennic.Guidance.Dialogues;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Events.Cashbacks;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Guilds.Events;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Users;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Social.Guilds.Members;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Boosters;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Guilds;
using Halvorn.Tests.Play.Minigames;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Received;
using Halvorn.Tests.Play.Shop;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Friends;

/// <summary>The player helps in the parks of friends.</summary>
public sealed class VisitTests : PlayTest
{
    private IFriendsManager Friends => game.Service<IFriendsManager>();
    /// <summary>
    /// Holds only on a visit with a game: at home there is no visited friend, and a park without
    /// room has no game. It is looked up at each use, so after a journey to the next friend it
    /// gives that friend's game.
    /// </summary>
    private IMinigame Minigame => Friends.Visits.GetVisitingFriend()!.ActiveMinigame!;

    [Theory]
    [InlineData(MinigameType.HuntCrows)]
    [InlineData(MinigameType.Balloons)]
    [InlineData(MinigameType.CatchAnimals)]
    public void Who_has_played_a_game_to_its_end_has_helped_and_comes_back_tomorrow(MinigameType type)
    {
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Friend("Tilda"));
        VisitFor(type, "Tilda");
        game.Run(2);
        game.Picture($"visit-{type}");
        // Taken before the game is played, so that the check below sees only what this one visit
        // brought.
        var (xp, points) = (game.Xp, game.Balance(Currency.Friend_point));
        game.PlayToTheEnd(Minigame);
        game.Popup<MinigameFinishedNotification>();
        game.Run(1);
        game.Picture($"visit-{type}-finished");
        // What the server refuses is taken back once the batch is sent, so the balances are
        // compared only after that.
        game.SendBatch();
        Assert.Equal((true, points + 1), (game.Xp > xp, game.Balance(Currency.Friend_point)));
        game.Answer("Home");
        GoHome();
        game.Agree();

        // He is refused before and after a restart, so the refusal can't rest on the memory of the
        // running game alone. Only when a day has passed does Visit succeed again.
        BeRefused("Tilda");
        game.Restart();
        BeRefused("Tilda");
        game.Pass(TimeSpan.FromDays(1));
        game.Run(1);
        Visit("Tilda");
    }

    [Fact]
    public void From_one_friend_it_goes_on_to_the_next_where_a_diamond_does_the_rest()
    {
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Diamonds(5).Friend("Leni").Friend("Priya"));
        Visit("Leni");
        game.Click("AccelerateButton");
        game.Run(0.6);
        game.Picture("visit-pay");
        game.Answer("Yes");
        game.Popup<MinigameFinishedNotification>();
        Assert.Equal(4, game.Diamonds);
        // At the end of a game, "Yes" leads on to the next friend, and "Home" ends the tour.
        game.Answer("Yes");
        game.Arrive();
        // Waits for the game as well as the name, because Minigame can't be used before it is
        // there.
        game.Until(() => Friends.Visits.GetVisitingFriend() is { Friend.Name: "Priya", ActiveMinigame: not null }, "the next friend's park is there");
        Assert.True(game.Shows("Priya's zoo"));
        game.PlayToTheEnd(Minigame);
        game.Answer("Home");
        GoHome();
        // One point from each friend, whether the game was paid for or played: 0 + 1 + 1 = 2.
        Assert.Equal(2, game.Balance(Currency.Friend_point));
    }

    [Fact]
    public void The_tenth_friend_point_brings_a_pack_of_cards_before_it_goes_on()
    {
        // Nine points and the one from this visit make ten, which are exchanged for a pack. That
        // is why the balance at the end is 9 + 1 - 10 = 0, and not 10.
        game.Start(player => player.Level(12).Named("Ada").Features("friends", "booster").Balance(Currency.Friend_point, 9).Friend("Leni"));
        Visit("Leni");
        game.Click("AccelerateButton");
        game.Answer("Yes");
        game.Popup<MinigameFinishedNotification>();
        game.Run(1);
        game.Picture("visit-pack");
        game.Click("Open a pack (1)");
        game.TakeCards();
        game.Answer("Home");
        GoHome();
        Assert.Equal(0, game.Balance(Currency.Friend_point));
    }

    [Theory]
    [InlineData(MinigameType.HuntCrows), InlineData(MinigameType.Balloons), InlineData(MinigameType.CatchAnimals)]
    public void Who_leaves_by_another_way_takes_no_game_along(MinigameType type)
    {
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Friend("Leni"));
        VisitFor(type, "Leni");
        // Seen here first, so that its absence after the journey means something.
        Assert.True(game.Shows("FindNextButton"));
        game.Go("park_main");
        Assert.False(game.Shows("FindNextButton"));
        Assert.Null(Friends.Visits.GetVisitingFriend());
        // The game was left unfinished, so the friend hasn't been helped yet and can be visited
        // again on the same day.
        Visit("Leni");
    }

    [Fact]
    public void Who_goes_on_from_a_friend_to_a_member_of_his_guild_takes_no_game_along()
    {
        game.Start(player => player.Level(18).Named("Ada").Features("friends").Friend("Leni"));
        Visit("Leni");
        // He joins on the server while his game is still in Leni's park. The game learns of it
        // only later, hence the long wait.
        game.Prepare(static player => player.InGuild(GuildMemberRole.Member, "guild_hay"));
        game.Until(() => game.Guilds.Guild is not null, "he hears that he is in", 90);
        game.Answer("Great!");
        game.Click("Members");
        game.Click("Greta A.");
        game.Click("Visit");
        game.Until(() => game.Service<IInstanceManager>().Switching, "the player is on his way");
        game.Arrive();
        game.Picture("visit-friend-member");
        // Neither the button of the friend's visit nor the name of her park may stay on the screen
        // in the member's park.
        Assert.False(game.Shows("FindNextButton") || game.Shows("Leni's zoo"));
        game.Click("Home");
        game.Arrive();
        // From a member the way home leads back to that member's window. GoHome won't do here,
        // since it waits for the window of friends.
        game.SeeWindow(nameof(GuildMemberWindow));
    }

    [Fact]
    public void A_run_that_breaks_down_on_a_visit_goes_on_at_home()
    {
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Friend("Leni").Place("deco_bench_wood", 30, 32));
        Visit("Leni");
        game.BreakDown();
        Assert.False(game.Shows("LeaveButton"));
        Assert.False(game.Shows("FindNextButton"));
        // The bench stands in his own park, so a menu that opens on it shows that this park is
        // there again and takes clicks.
        game.Click(game.Thing("deco_bench_wood", 30, 32));
        game.Until(() => game.CanClick("icon_drehen_verschieben"), "its menu is open");
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        game.Run(1);
        Visit("Leni");
    }

    [Fact]
    public void A_park_without_room_for_a_game_is_seen_and_left_and_the_friend_can_still_be_helped()
    {
        // Empties the friend's main park on the server before the visit, so that a notice comes up
        // in place of a game.
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Friend("Leni").With(static self =>
            new Player(self.Documents, Neighbourhood.IdOf("Leni"), self.Now).ParkOf(ParkTemplates.Main)!.Clear()));
        Visit("Leni");
        game.Popup<StandardNotification>();
        game.Run(1);
        game.Picture("visit-no-game");
        game.Answer("Home");
        GoHome();
        // No help was given, so the day's visit isn't used up and the button still works.
        Assert.True(game.CanClick("Visit"));
    }

    [Fact]
    public void Who_comes_to_a_friend_that_has_moved_away_is_told_and_is_at_home_again()
    {
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Friend("Leni").Friend("Priya"));
        // She is chosen before her account is closed. The button therefore still stands there for
        // a friend who no longer exists, and the journey starts before it fails.
        Choose("Leni");
        MoveAway("Leni");
        game.Click("Visit");
        game.Until(() => game.Service<IInstanceManager>().Switching, "the player is on his way");
        game.Run(1);
        // The game turns back by itself: nobody clicks "Home", and GoHome only waits for the
        // result.
        GoHome();
        game.Picture("visit-nobody-there");
        game.Answer("OK");
        game.Until(() => !game.Shows("Leni"), "she has gone from the list", 5);
        Visit("Priya");
    }

    /// <summary>His machine may have slept meanwhile.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(25, false)]
    public void Who_helps_somebody_that_leaves_him_meanwhile_has_helped_for_a_day_and_is_told_after_that(int hours, bool helped)
    {
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Friend("Leni"));
        Visit("Leni");
        MoveAway("Leni");
        game.Pass(TimeSpan.FromHours(hours));
        // The list must be empty before he plays, otherwise the game would be finished while his
        // side still holds the friendship.
        game.Until(() => Friends.Friends is [], "he hears of it", 90);
        game.PlayToTheEnd(Minigame);
        if (!helped)
        {
            game.Until(() => game.Shows("No longer friends"), "he is told");
            game.Picture("visit-no-longer-friends");
        }
        game.Answer(helped ? "Home" : "OK");
        GoHome();
        Assert.Equal(helped ? 1 : 0, game.Balance(Currency.Friend_point));
    }

    [Fact]
    public void Events_that_run_are_shown_again_after_a_visit()
    {
        // Events are switched on before the server starts, and the clock is moved to the event
        // before the player comes, so that he meets it already running.
        game.Events = true;
        game.StartServer();
        game.PassUntil("19_03_cb_ice");
        game.Start(player => player.Level(20).Named("Ada").Features("friends").Friend("Leni"));
        game.SeeWindow("CashbackEventWindow");
        game.CloseWindow();
        Visit("Leni");
        game.Click("Home");
        GoHome();
        // There must be exactly one button: none would mean that the event was lost on the way,
        // two that it was added again.
        Assert.Single(game.Host.World.FindAll<CashbackEventButton>());
    }

    [Fact]
    public void What_waits_at_home_is_shown_when_the_player_is_back()
    {
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Friend("Leni"));
        Choose("Leni");
        game.Click("Visit");
        game.Until(() => game.Service<IInstanceManager>().Switching, "the player is on his way");
        // A message and a dialogue are both started while he is between the parks. Neither may
        // show at the friend's, and neither may be lost.
        game.Service<IMessageBus>().Show(new ShowTextMessage(this, "The zebra has grown up.", "News", "icon_gift"));
        var dialogues = game.Service<IDialogueManager>();
        dialogues.StartDialogue(dialogues.GetDialogueById("dialogue_welcome"));
        game.Arrive();
        // Gives both enough time to come up wrongly before their absence is checked.
        game.Run(3);
        Assert.Null(TestGame.FrontPopup);
        Assert.False(dialogues.InDialogue);
        game.Click("Home");
        GoHome();
        // The window of friends that GoHome waited for is closed first, then the message is
        // answered, and only then does the dialogue begin.
        game.CloseWindow();
        game.Answer("OK");
        game.Until(() => dialogues.InDialogue, "he hears what he was to be told");
    }

    /// <summary>There, he could do nothing with what lies in it.</summary>
    [Fact]
    public void What_arrives_at_a_friends_does_not_lead_to_the_warehouse()
    {
        game.SetConstant("first_payment_item_min_visitor_count", 5);
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Friend("Tilda").Watered());
        Visit("Tilda");
        game.Click("Diamonds");
        game.Run(1);
        game.Click("Free");
        game.Answer("Pay");
        game.ClickReceived("deco_sign_fennec");
        game.Run(2);
        Assert.False(game.Shows("Warehouse"));
    }

    /// <summary>An event of his new guild leads to the nursery. He has none yet, and comes to the shop.</summary>
    [Fact]
    public void Who_comes_to_the_shop_at_a_friends_places_nothing_there()
    {
        game.Start(player => player.Level(18).Named("Ada").Coins(5000).Features("friends").Friend("Leni"));
        Visit("Leni");
        // Guild and event are set in one go, the guild first, because the event is started for the
        // guild he has just joined.
        game.Prepare(static player => player.InGuild(GuildMemberRole.Member, "guild_hay")
            .With(self => player.Feature<GuildEvents>().StartGuildEvent(self, "guild_event_breeding")));
        game.Until(() => game.Guilds.Guild is not null, "he hears that he is in", 90);
        game.Answer("Great!");
        game.Click("Donations");
        game.Until(() => game.CanClick("More"), "he hears of the event", 90);
        game.Click("More");
        game.Click("To the nursery");
        game.Answer("OK");
        game.Click("All");
        game.Click("Decorations");
        // The daisies are dragged out as if to be placed. In a friend's park this must not begin
        // any placing.
        game.DragOut("Daisy patch");
        game.NothingIsBeingPlaced();
    }

    /// <summary>The window of friends opens by itself for those who come from a visit.</summary>
    private void Choose(string friend)
    {
        // Either no window exists yet or a closed one is still there; both have to be opened from
        // the menu. An open one is used as it is.
        if (game.Host.World.Find<FriendsWindow>() is null or { IsOpen: false })
        {
            game.ChooseFromMenu("Friends");
            if (game.Shows("My friends")) game.Click("My friends");
        }
        game.Click(friend);
        game.Run(0.5);
    }

    private void Visit(string friend)
    {
        Choose(friend);
        game.Click("Visit");
        // Without this wait, Arrive could be called while he still stands in the park he is
        // leaving.
        game.Until(() => game.Service<IInstanceManager>().Switching, "the player is on his way");
        game.Arrive();
        Assert.True(game.Shows($"{friend}'s zoo"));
    }

    /// <summary>
    /// Closes the friend's account on the server, with the id that belongs to her name and the
    /// server's own time. The running game isn't told here, so tests wait for it to notice.
    /// </summary>
    private void MoveAway(string friend) => game.OnServer(player =>
    {
        game.Server.Services.GetRequiredService<AccountBook>().Close(new(player.Documents, Neighbourhood.IdOf(friend), player.Now));
        return true;
    });

    /// <summary>Another visit has another game.</summary>
    private void VisitFor(MinigameType type, string friend)
    {
        Visit(friend);
        // Going home with the game unfinished leaves the friend open to another visit. The loop
        // doesn't run at all if the first game fits, and makes at most six more visits.
        for (var tries = 0; tries < 6 && Minigame.Type != type; tries++)
        {
            game.Click("Home");
            GoHome();
            Visit(friend);
        }
    }

    private void GoHome()
    {
        // His own park alone isn't enough, since the switch may still be going on. The window of
        // friends comes last, so once it is open the next Choose finds it there.
        game.Until(() => game.Service<IInstanceManager>() is { IsOwn: true, Switching: false }, "the player is at home");
        game.Arrive();
        game.Until(() => game.Host.World.Find<FriendsWindow>() is { IsOpen: true }, "he sees his friends");
        Assert.False(game.Shows("LeaveButton"));
    }

    private void BeRefused(string friend)
    {
        Choose(friend);
        Assert.False(game.CanClick("Visit"));
        // Calls the manager directly, past the button that can't be clicked, so that the manager's
        // own refusal is checked too: a notice comes, and no journey begins.
        Friends.Visits.VisitFriend(Friends.Friends.Single(one => one.Name == friend));
        game.Answer("OK");
        Assert.False(game.Service<IInstanceManager>().Switching);
    }
}
