using Halvorn.Core.Messages;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Gifts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Friends;

/// <summary>Friends have something for the player.</summary>
public sealed class FriendGiftTests : PlayTest
{
    private IFriendGiftsManager Gifts => game.Service<IFriendsManager>().Gifts;

    private List<FriendGiftViewModel> Cards =>
        [.. ((Engine.Scene.Component)TestGame.FrontPopup!).Object.FindAllBelow<FriendGiftViewModel>()];

    [Fact]
    public void A_new_level_brings_presents_to_choose_from()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends").Diamonds(100));
        new GrantXp(5000).Execute();
        while (game.Popup<INotification>() is not ChooseFriendGiftNotification) game.Answer("OK");
        game.Run(2);
        game.PictureOfProducts("friends-gift-choice");
        var first = ((ChooseFriendGiftNotificationData)TestGame.FrontPopup!.GetData()!).Selection;
        Assert.Equal(3, Cards.Count);

        game.Click("RerollPrice");
        game.Until(() => TestGame.FrontPopup?.GetData() is ChooseFriendGiftNotificationData { Selection: var next } && next != first, "there are others");
        game.Restart();
        game.Popup<ChooseFriendGiftNotification>();
        game.Until(() => Cards.Count == 3, "they are still there");
        var wanted = Cards[1].Gift!.Product;
        game.Click(Cards[1].Object.Find<Engine.Canvas.Widgets.Card>()!);
        game.Run(2);
        Assert.Null(TestGame.FrontPopup);
        game.Restart();
        game.Run(2);
        Assert.Null(TestGame.FrontPopup);
        Assert.Equal(1, game.Held($"{wanted.Id}"["product_".Length..]));
    }

    [Fact]
    public void What_friends_have_sent_is_taken_by_closing_the_popup()
    {
        game.Start(player => player.Level(15).Named("Ada").Features("friends")
            .Friend("Amara", gifts: ["product_deco_flower_daisy", "product_animal_rabbit_part"]).Friend("Bruno", gifts: "product_cake"));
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
        Assert.Equal((1, 0), (game.Held("deco_flower_daisy"), Gifts.NumberOfPendingGifts));
    }
}
