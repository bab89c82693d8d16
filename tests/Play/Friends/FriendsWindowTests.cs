/*
 * Plays the friends window from end to end: choosing a name, inviting, writing, reporting, buying
 * places, helping and parting. Most scenes begin with a player prepared on the server, go through
 * Open to the page of places, and compare Places, Friends or the balances after each action.
 * Places and Letters read the views on the screen, whereas Friends reads the game's own state.
 * Some tests change the server behind the running game and wait until the window follows without
 * being reopened.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Boosters.CardGame;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Server.Features.Friends;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.Users;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Invites;
using Halvorn.Fennic.Social.Friends.Messages;
using Halvorn.Fennic.Social.Friends.Slots;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Social.Friends.Visitors;
using Halvorn.Tests.Play.Minigames;
using Halvorn.Tests.Play.Shop;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Friends;

/// <summary>The player looks after his friends.</summary>
public sealed class FriendsWindowTests : PlayTest
{
    private FriendsWindow Window => game.Host.World.Find<FriendsWindow>()!;
    private IFriendsManager Friends => game.Service<IFriendsManager>();

    /// <summary>
    /// Counts the messages on show, so a growing number tells that an answer has come.
    /// </summary>
    private int Letters => Window.Details.Messages.Object.FindAllBelow<FriendMessageViewModel>().Count();

    /// <summary>
    /// Covers only the page in view: after turning pages, First() is the first place of that page
    /// and not of the whole list. It is read anew at each use.
    /// </summary>
    private IEnumerable<FriendSlotState> Places =>
        Window.SwipeListConfig.GetCurrentVisiblePage()!.FindAllBelow<FriendViewModel>().Select(view => view.FriendSlot.State);

    [Fact]
    public void Who_has_chosen_his_name_finds_a_friend_and_writes_to_him()
    {
        // Set before the start, so that neighbours act on their own: this test waits for one to
        // accept, to write and to answer, where other tests arrange such things by hand.
        game.NeighbourLife = true;
        // No name is prepared here, unlike in the other tests, so the way to the friends leads
        // through the popup that asks for one.
        game.Start(player => player.Level(15).Features("friends"));
        game.ChooseFromMenu("Friends");
        game.Run(1);
        game.Picture("friends-recruit");
        game.Click("My friends");
        game.Popup<ChangeUserNameNotification>();
        game.Picture("friends-name");
        game.Click("Input");
        game.Player.Type("Chidi");
        game.Click("That's it");
        game.Until(() => game.Shows("Somebody else has this name. Please choose another one."), "that one is taken");
        game.Run(1);
        game.Picture("friends-name-taken");
        // Empties the field first, or "Ada" would be typed after the name that was refused.
        game.Host.World.Find<ChangeUserNameNotification>()!.Input.Set("");
        game.Click("Input");
        game.Player.Type("Ada");
        game.Click("That's it");
        game.Answer("OK");
        game.Run(1);
        game.Picture("friends-none");

        game.Click("Invite a friend");
        // The view can be there before anybody is proposed in it, so the wait asks for its content
        // too.
        game.Until(() => game.Host.World.Find<FriendSuggestionViewModel>() is { FriendSuggestion: not null }, "somebody is proposed");
        game.Run(1);
        game.Picture("friends-invite");
        game.Click(game.Host.World.Find<FriendSuggestionViewModel>()!.Object.Find<Card>()!);
        game.Until(() => game.Shows("Take back"), "the invitation waits");
        game.Picture("friends-invited");
        game.Click("Take back");
        game.Run(1);
        game.Picture("friends-take-back");
        // The question stays open for 200 seconds while the other one accepts. Delete then comes
        // too late: a further popup wants an OK, and the friendship stands.
        game.Run(200);
        game.Answer("Delete");
        game.Answer("OK");
        game.Until(() => game.CanClick("Visit"), "the other one has said yes meanwhile, and they are friends");
        game.Run(1);
        game.Picture("friends-accepted");

        game.Until(() => game.Shows("NewsIcon"), "there is a first message");
        game.Click("Messages");
        game.Until(() => !game.Shows("NewsIcon"), "the player has read it");
        game.Click("Input");
        // The markup has to appear in the thread as plain characters. If it were carried out, the
        // text searched for below wouldn't be found.
        game.Player.Type("<size=80>Hello</size> there, how are the parrots?");
        game.Player.Press(Key.Enter);
        game.Until(() => game.Shows("<size=80>Hello</size> there, how are the parrots?"), "the message stands in the thread");
        Assert.Equal("", Window.Details.Messages.Input.Value);
        game.Picture("friends-messages");

        // The same words sent again at once are turned down with a popup. The text stays in the
        // field then, whereas a message that is sent leaves it empty.
        game.Player.Type("<size=80>Hello</size> there, how are the parrots?");
        game.Player.Press(Key.Enter);
        game.Answer("OK");
        Assert.StartsWith("<size=80>", Window.Details.Messages.Input.Value);

        // Counted before the wait, so that only a message added afterwards ends it.
        var written = Letters;
        game.Until(() => Letters > written, "the other one has answered", seconds: 200);
        game.Run(1);
        game.Picture("friends-thread");

        // The last bubble is the answer that has just come, so the player reports the other one's
        // words and not his own.
        game.Click(Window.Details.Messages.Object.FindAllBelow<FriendMessageViewModel>().Last().Bubble);
        game.Click("Report");
        game.Until(() => game.Shows("Thank you for telling us."), "the player knows that it was heard");
        game.Picture("friends-reported");
        // Looks at what the server has stored, because the thanks on the screen don't prove that
        // the report was kept with its text.
        Assert.Equal("user_message", (string?)game.Stored("ReportedTexts")!["reports"]![0]!["type"]);
        Assert.NotNull(game.Stored("ReportedTexts")!["reports"]![0]!["text"]);
    }

    [Fact]
    public void Who_waits_with_the_window_open_sees_that_his_invitation_was_accepted()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends").With(self =>
            player.Feature<Acquaintances>().Begin(self, self.Other(Neighbourhood.IdOf("Priya")))));
        Open();
        Assert.True(game.Shows("Take back"));
        // Accepts on Priya's side, the one other than the player's, while the window is open.
        // Nothing is clicked afterwards, so the change has to reach the window by itself within 70
        // seconds.
        game.OnServer(player =>
        {
            var relation = game.Server.Services.GetRequiredService<Acquaintances>().Of(player).Single();
            return relation.OtherThan(player).State = FriendState.Accepted;
        });
        game.Until(() => game.CanClick("Visit"), "they are friends", 70);
    }

    [Fact]
    public void Who_reads_where_numbers_stand_comes_back_to_invite_somebody()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends"));
        Open();
        game.Click("Invite a friend");
        game.Popup<FriendInviteNotification>();
        game.Click("ShowTip");
        game.Until(() => game.Shows("Player number"), "he reads where it stands");
        game.Run(1);
        game.Picture("friends-number");
        game.Player.Press(Key.Escape);
        game.Popup<FriendInviteNotification>();
        // Coming back from the tip opens the popup anew, and it needs a proposal again.
        game.Until(() => game.Host.World.Find<FriendSuggestionViewModel>() is { FriendSuggestion: not null }, "somebody is proposed again");
        game.Player.Type("000000");
        game.Player.Press(Key.Enter);
        game.Until(
            () => game.Shows("No other player on this server has this number. Is every letter right?"), "he hears that it is wrong");
        game.Answer("OK");
        // The wrong number is still in the field after the message, so the player can correct it
        // instead of typing it all again.
        Assert.Equal("000000", game.Popup<FriendInviteNotification>().InputField.Value);
    }

    [Fact]
    public void Another_place_is_bought_and_stays()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends").Diamonds(100).Friend("Amara").Friend("Bruno"));
        Open();
        // The first page has six places: two friends and four that are open.
        Assert.Equal([FriendSlotState.Filled, FriendSlotState.Filled, .. Enumerable.Repeat(FriendSlotState.Open, 4)], Places);
        game.Picture("friends-window");
        NextPage();
        NextPage();
        game.Picture("friends-closed");
        game.Click("One more place");
        game.Answer("Yes");
        // A place costs 10 diamonds: 100 become 90.
        Assert.Equal(90, game.Diamonds);
        // Two pages of six lie before this one, so its first place is the thirteenth, the one just
        // bought. After the restart MaxFriendSlots is 13 accordingly.
        game.Until(() => Places.First() == FriendSlotState.Open, "there is another place");

        game.Restart();
        Open();
        Assert.Equal((90, 13), (game.Diamonds, Friends.FriendsInfo.MaxFriendSlots));
    }

    [Fact]
    public void A_place_bought_a_moment_ago_takes_whoever_has_asked()
    {
        // Has to be set before the start. With two places, Amara and Bruno fill them all, and
        // Tilda can only be taken into the one that is bought.
        game.SetConstant("friend_places", 2);
        game.Start(player => player.Level(15).Named("Ada").Features("friends").Diamonds(100).Friend("Amara").Friend("Bruno").AskedBy("Tilda"));
        Open();
        game.Click("One more place");
        game.Answer("Yes");
        // Follows the purchase without a wait, so the new place must count at once when the
        // request is accepted.
        game.Click("Answer");
        game.Answer("Gladly");
        game.Until(() => Friends.CurrentFriendCount == 3, "she is his friend");
    }

    [Fact]
    public void Whoever_asks_for_his_friendship_leaves_all_places_free()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends").AskedBy("Amara").AskedBy("Bruno"));
        Open();
        NextPage();
        NextPage();
        game.Picture("friends-asked");
        // The two requests stand in front of the twelve free places and don't use them up: 2 + 12
        // = 14. Positions 13 and 14, the first two on the third page, are therefore open, and the
        // next is closed.
        Assert.Equal([FriendSlotState.Open, FriendSlotState.Open, FriendSlotState.Closed], Places.Take(3));
    }

    [Fact]
    public void Helping_everybody_brings_a_pack_of_cards()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends").Diamonds(100)
            .Balance(Currency.Friend_point, 9).Friend("Amara").Friend("Bruno"));
        Open();
        game.Click("Help everybody");
        game.Picture("friends-help-all");
        game.Answer("Yes");
        // Helping two friends costs 2 diamonds and brings 2 points: 100 - 2 = 98 and 9 + 2 = 11.
        Assert.Equal((98, 11), (game.Diamonds, game.Balance(Currency.Friend_point)));
        Assert.False(game.CanClick("Help everybody"));
        Assert.False(game.CanClick("Visit"));
        game.Run(1);
        game.Picture("friends-helped");
        Assert.Equal("20/100", game.Host.World.Find<FriendLevelBar>()!.XpBar.ProgressLabel);

        game.Click("Open a pack (1)");
        game.Until(() => game.Host.World.Find<BoosterGameWindow>() is { IsOpen: true }, "the cards are on the table");
        // The pack takes 10 of the 11 points, which is why the player began with 9: only the help
        // makes it affordable.
        Assert.Equal(1, game.Balance(Currency.Friend_point));
    }

    [Fact]
    public void A_friend_who_is_removed_leaves_his_place_a_day_later()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends").Friend("Amara"));
        Open();
        game.Click("EndFriendship");
        game.Picture("friends-delete");
        game.Answer("Delete");
        // The friendship has ended, but the place isn't open yet: it stays in the state Deleted.
        game.Until(() => Places.First() == FriendSlotState.Deleted, "the place is still taken");
        game.Run(1);
        game.Picture("friends-deleted");
        game.Click("Amara");
        game.Picture("friends-deleted-when");
        game.Player.Press(Key.Escape);
        game.Quit();
        // An hour more than a day, passed while the game is closed. The next start prepares
        // nothing and goes on with the same player.
        game.Pass(TimeSpan.FromHours(25));
        game.Start();
        Open();
        Assert.Equal(FriendSlotState.Open, Places.First());
    }

    [Fact]
    public void A_friend_who_ends_the_friendship_is_gone_with_the_next_news()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends").Friend("Tilda"));
        // Lets the game run first, so that the end of the friendship comes with later news and not
        // with the start.
        game.Run(65);
        game.Prepare(static player => player.LeftBy("Tilda"));
        // The friend stays in the list as Deleted, which is why Single still finds one. The
        // visitor in the park is gone all the same.
        game.Until(() => Friends.Friends.Single().State == FriendState.Deleted, "he hears of it", 70);
        Assert.Empty(game.Waiting<FriendVisitorDataProvider>());
    }

    [Fact]
    public void Somebody_who_leaves_the_game_is_gone_from_the_window()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends").Friend("Amara").Friend("Bruno"));
        Open();
        game.Click("Messages");
        game.OnServer(player =>
        {
            // Closes Amara's account on the server while her messages are open. The game finds out
            // when the player writes to her.
            game.Server.Services.GetRequiredService<AccountBook>().Close(new(player.Documents, Neighbourhood.IdOf("Amara"), player.Now));
            return true;
        });
        game.Click("Input");
        game.Player.Type("Are you there?");
        game.Player.Press(Key.Enter);
        game.Until(() => Window.Details.Friend?.Name == "Bruno", "nobody is left there");
        game.Run(1);
        game.Picture("friends-left");
        // Bruno moves up to the first place and the second is open. A friend who is merely removed
        // would still hold his place as Deleted.
        Assert.Equal([FriendSlotState.Filled, FriendSlotState.Open], Places.Take(2));
        Assert.Equal("Bruno", Assert.Single(game.Waiting<FriendVisitorDataProvider>()).GetModule<FriendVisitorDataProvider>()!.Data.Friend.Name);
    }

    /// <summary>He has seen already that he could bring others into the game.</summary>
    private void Open()
    {
        game.ChooseFromMenu("Friends");
        game.Click("My friends");
        // Places reads the visible page, so the list has to be active before a test may use it.
        game.Until(() => Window.SwipeListConfig.Object.Active, "the places are there");
        game.Run(1);
    }

    private void NextPage()
    {
        game.Click(Window.Object.FindAllBelow<IconButton>().First(button => button.Icon == "arrow-right"));
        // Gives the page time to turn, or Places might still read the one before.
        game.Run(0.5);
    }
}
