using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Friends;

/// <summary>The player looks after his friends.</summary>
public sealed class FriendsWindowTests : PlayTest
{
    private FriendsWindow Window => game.Host.World.Find<FriendsWindow>()!;

    private IFriendsManager Friends => game.Service<IFriendsManager>();

    [Fact]
    public void Who_has_a_name_of_his_own_writes_invites_and_buys_a_place()
    {
        game.Start(player => player.Level(15).Features("friends", "booster").Diamonds(100).Friend("Amara").Friend("Bruno"));
        game.ChooseFromMenu("Friends");
        game.Run(1);
        game.Picture("friends-recruit");
        game.Click("My friends");
        game.Popup<ChangeUserNameNotification>();
        game.Picture("friends-name");
        game.Click("Input");
        game.Player.Type("Ada");
        game.Click("That's it");
        game.Answer("OK");
        game.Until(() => game.CanClick("Bruno"), "the friends are there");
        game.Picture("friends-window");

        game.Click("Bruno");
        game.Click("OpenMessages");
        game.Run(1);
        game.Picture("friends-messages");
    }
}
