/*
 * Plays friend gifts in a running game: the presents offered after a new level, and gifts that
 * friends have sent and that wait to be collected. A test prepares a player, drives the popups by
 * clicks and answers, and compares the cards on show with what the player holds afterwards. Cards
 * reads the popup in front, so it has to be asked before that popup closes, while Gifts goes
 * through the friends manager of the running game. Where a result takes time, game.Until waits for
 * it before anything is asserted.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Gifts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Friends;

/// <summary>Friends have something for the player.</summary>
public sealed class FriendGiftTests : PlayTest
{
    private IFriendGiftsManager Gifts => game.Service<IFriendsManager>().Gifts;

    /// <summary>
    /// Searched anew on each access, so it follows a reroll or a restart. Without a popup in front
    /// it throws instead of giving an empty list.
    /// </summary>
    private List<FriendGiftViewModel> Cards =>
        [.. ((Engine.Scene.Component)TestGame.FrontPopup!).Object.FindAllBelow<FriendGiftViewModel>()];

    [Fact]
    public void A_new_level_brings_presents_to_choose_from()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends").Diamonds(100));
        // The points lift the player above level 15. Other notifications may come before the
        // choice, so the loop answers them with OK until the choice is in front.
        new GrantXp(5000).Execute();
        while (game.Popup<INotification>() is not ChooseFriendGiftNotification) game.Answer("OK");
        game.Run(2);
        game.PictureOfProducts("friends-gift-choice");
        // Kept to tell new presents from old ones: the wait after the reroll ends only when the
        // popup holds a Selection unequal to this one.
        var first = ((ChooseFriendGiftNotificationData)TestGame.FrontPopup!.GetData()!).Selection;
        Assert.Equal(3, Cards.Count);

        game.Click("RerollPrice");
        // Whatever he opens meanwhile, he has paid for them.
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(CreditsWindow)));
        game.Until(() => TestGame.FrontPopup?.GetData() is ChooseFriendGiftNotificationData { Selection: var next } && next != first, "there are others");
        game.Restart();
        game.Popup<ChooseFriendGiftNotification>();
        game.Until(() => Cards.Count == 3, "they are still there");
        // Read before the click, because choosing closes the popup and Cards has nothing to search
        // then.
        var wanted = Cards[1].Gift!.Product;
        game.Click(Cards[1].Object.Find<Engine.Canvas.Widgets.Card>()!);
        game.Run(2);
        Assert.Null(TestGame.FrontPopup);
        // A second restart shows that the choice made is kept: the popup doesn't return and the
        // present is held once, not twice.
        game.Restart();
        game.Run(2);
        Assert.Null(TestGame.FrontPopup);
        // Held takes names without the prefix, so "product_cake" would be asked for as "cake".
        Assert.Equal(1, game.Held($"{wanted.Id}"["product_".Length..]));
    }

    [Fact]
    public void Who_lacks_the_diamonds_for_other_presents_is_led_to_them_and_chooses_afterwards()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends").Diamonds(0));
        new GrantXp(5000).Execute();
        while (game.Popup<INotification>() is not ChooseFriendGiftNotification) game.Answer("OK");
        game.Run(2);
        // The level has brought just enough for once.
        game.Click("RerollPrice");
        game.Until(() => game.Diamonds == 0, "he has paid");
        game.Run(3);
        var offered = Offered();
        // With no diamonds left, the second reroll leads to an offer to get some instead of
        // changing the presents.
        game.Click("RerollPrice");
        game.Answer("Get diamonds");
        game.Until(() => game.Window is PremiumShopWindow, "the diamond shop is open", 1);
        game.Run(3);
        Assert.Null(TestGame.FrontPopup);
        game.Player.Press(Key.Escape);
        game.Popup<ChooseFriendGiftNotification>();
        game.Run(2);
        // The choice returns by itself when the shop closes, with the same three products in the
        // same order, so the failed reroll has cost nothing.
        Assert.Equal((3, offered), (Cards.Count, Offered()));
        game.Click(Cards[0].Object.Find<Engine.Canvas.Widgets.Card>()!);

        string Offered() => string.Join(' ', Cards.Select(static card => card.Gift!.Product.Id));
    }

    [Fact]
    public void What_friends_have_sent_is_taken_by_closing_the_popup()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends")
            .Friend("Amara", gifts: ["product_deco_flower_daisy", "product_animal_rabbit_part"]).Friend("Bruno", gifts: "product_cake"));
        // Three products count as 2 here, and as 1 once Amara's two are taken, so Bruno's cake is
        // still waiting then.
        game.Until(() => Gifts.NumberOfPendingGifts == 2, "the post is there", seconds: 120);
        Gifts.CollectGiftsOfFriend(game.Service<IFriendsManager>().Friends[0]);
        game.Popup<FriendGiftsReceivedNotification>();
        game.PictureOfProducts("friends-gifts");
        Assert.Equal(["Amara", "Amara"], Cards.Select(static card => card.Gift!.UserName));
        game.Answer("OK");
        game.Until(() => game.Held("deco_flower_daisy") == 1, "the player has it");
        Assert.Equal((1, 0, 1), (game.Held("animal_rabbit_part"), game.Held("cake"), Gifts.NumberOfPendingGifts));

        // The news offer what is left, whoever sent it.
        game.Service<IMessageBus>().Show(new ShowPopupMessage(this, Gifts.GetCollectNotificationConfig()));
        game.Popup<FriendGiftsReceivedNotification>();
        game.Run(1);
        game.Picture("friends-gift");
        game.Answer("OK");
        game.Until(() => game.Held("cake") == 1, "the player has the rest");
        // The daisy is still held once: collecting the rest doesn't hand out Amara's gifts again.
        Assert.Equal((1, 0), (game.Held("deco_flower_daisy"), Gifts.NumberOfPendingGifts));
    }

    [Fact]
    public void What_is_taken_while_news_are_on_their_way_does_not_come_back_with_them()
    {
        var connection = game.Detour();
        game.Start(player => player.Level(15).Named("Ada").Features("friends").Friend("Leni", gifts: "product_deco_flower_daisy"));
        game.Until(() => Gifts.NumberOfPendingGifts == 1, "the post is there", seconds: 120);
        Gifts.CollectGiftsOfFriend(game.Service<IFriendsManager>().Friends[0]);
        game.Popup<FriendGiftsReceivedNotification>();

        // Changes what the server knows while the popup with Leni's gift is still open, so the
        // next update has something new to bring.
        game.Prepare(static player => player.AskedBy("Tilda").Friend("Bruno", gifts: "product_cake"));
        game.Player.Patience = 0.2;
        (connection.Wrong, connection.To) = (BadConnection.Fault.Late, "updateParkSimulation");
        var batch = game.Service<IBatchManager>().LazyBatch;
        // The order matters: the popup is closed after the update has set out and before its
        // answer is let through. Closed earlier, the gift would be gone before the update was
        // asked for.
        game.Until(() => batch.ExecutingBatch.Any(static command => command is UpdateParkSimulationCommand), "news are on their way", 70);
        game.Answer("OK");
        connection.Release();
        game.Until(() => game.Held("deco_flower_daisy") == 1, "the player has it");
        // Bruno's gift proves that the held-up news did arrive, and Single that Leni's isn't among
        // them once more.
        Assert.Equal("Bruno", Assert.Single(Gifts.ReceivedGifts).UserName);
    }
}
