using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Messages;

namespace Halvorn.Tests.Play.Friends;

/// <summary>Two people with a game each play on one server, by turns.</summary>
public sealed class TwoPlayersTests : PlayTest
{
    private IFriendsManager Friends => game.Service<IFriendsManager>();

    [Fact]
    public void They_find_each_other_by_number_and_write()
    {
        game.Device = "anna";
        game.Start(player => player.Level(10).Features("friends"));
        var (anna, number) = (game.Service<IUserManager>().User.Username, game.Service<IUserManager>().User.SupportId);
        game.Quit();

        game.Device = "ben";
        game.Start(player => player.Level(12).Features("friends"));
        Friends.Invites.CreateInvite("nobody");
        game.Answer("OK");
        Friends.Invites.CreateInvite(number.ToLowerInvariant());
        game.Run(3);
        Friends.RefreshRelations(false);
        game.Until(() => Friends.Friends is [{ State: FriendState.UserInvited }], "she is asked");
        Assert.Equal(anna, Friends.Friends[0].Name);
        game.Quit();

        game.Device = "anna";
        game.Start();
        game.Until(() => Friends.Friends is [{ State: FriendState.FriendInvited }], "she sees it");
        Friends.Invites.AcceptInvite(Friends.Friends[0]);
        game.Run(1);
        game.Picture("friends-invitation");
        game.Answer("Gladly");
        game.Run(3);
        game.Until(() => Friends.Friends is [{ State: FriendState.Accepted }], "they are friends", 90);
        Friends.Messages.SendMessage(Friends.Friends[0], "Hello <b>Ben</b>!");
        game.Run(3);
        game.Quit();

        game.Device = "ben";
        game.Start();
        game.Until(() => Friends.Friends is [var friend] && Friends.Messages.FriendHasUnreadMessages(friend), "he has a letter", 90);
    }
}
