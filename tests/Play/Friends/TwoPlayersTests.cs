/*
 * Plays one friendship from both sides in a single test. The device name decides whose game runs,
 * and one game is quit before the next one starts, so the two meet only through what the server
 * keeps. Begin sets up a player, GoOn starts a known device again without preparing anything, and
 * Invite fills in the popup. The order matters: Anna's number is what Ben types, her answer makes
 * them friends, and his help earns a point for both.
 */
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Social.Friends.Invites;

namespace Halvorn.Tests.Play.Friends;

/// <summary>Two people with a game each play on one server, by turns.</summary>
public sealed class TwoPlayersTests : PlayTest
{
    [Fact]
    public void They_find_each_other_by_number_write_and_help()
    {
        Begin("Anna", level: 10);
        var number = game.Service<IUserManager>().User.SupportId;
        game.Quit();

        Begin("Ben", level: 12);
        game.Click("Invite a friend");
        // A number that finds nobody leaves the popup open once its message is answered, so the
        // next Invite can use it.
        Invite("12345");
        game.Answer("OK");
        // Small letters must find her as well.
        Invite(number.ToLowerInvariant());
        game.Until(() => game.CanClick("Anna"), "she is asked");
        game.Picture("friends-asked");
        game.Quit();

        GoOn("Anna");
        game.Click("Answer");
        game.Run(1);
        game.Picture("friends-invitation");
        game.Answer("Gladly");
        game.Until(() => game.CanClick("OpenMessages"), "they are friends");
        game.Click("OpenMessages");
        game.Click("Input");
        // The same text is looked for in both games, so tags taken for markup or lost Cyrillic
        // letters would fail here.
        game.Player.Type("Hello <b>Ben</b>, привет!");
        game.Click("SendMessage");
        game.Until(() => game.Shows("Hello <b>Ben</b>, привет!"), "it has arrived");
        game.Picture("friends-written");
        game.Quit();

        GoOn("Ben");
        game.Until(() => game.CanClick("Anna"), "she is there");
        game.Picture("friends-letter");
        game.Click("OpenMessages");
        game.Until(() => game.Shows("Hello <b>Ben</b>, привет!"), "he reads it");
        game.Click("ShowInfos");
        game.HelpFriend();
        game.Answer("Home");
        game.Arrive();
        Assert.Equal(1, game.Balance(Currency.Friend_point));
        game.Quit();

        game.Device = "Anna";
        game.Start();
        game.Until(() => game.Balance(Currency.Friend_point) == 1, "she has her point", 90);
    }

    private void Begin(string name, int level)
    {
        game.Device = name;
        game.Start(player => player.Level(level).Features("friends"));
        game.OpenFriends(name);
    }

    private void GoOn(string name)
    {
        game.Device = name;
        game.Start();
        game.OpenFriends();
    }

    private void Invite(string number)
    {
        // The wrong number still stands there.
        game.Popup<FriendInviteNotification>().InputField.Set("");
        game.Click("InputField");
        game.Player.Type(number);
        game.Answer("Invite");
    }
}
