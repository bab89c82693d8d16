using Halvorn.Fennic.Social.Friends;
using Halvorn.Tests.Play.Minigames;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Friends;

/// <summary>What a player does with his friends.</summary>
internal static class FriendHands
{
    /// <param name="game">His game.</param>
    /// <param name="name">What he calls himself, if he has to say so first.</param>
    public static void OpenFriends(this TestGame game, string? name = null)
    {
        game.ChooseFromMenu("Friends");
        game.Click("My friends");
        if (name is not null) game.ChooseName(name);
    }

    public static void ChooseName(this TestGame game, string name)
    {
        game.Click("Input");
        game.Player.Type(name);
        game.Click("That's it");
        game.Answer("OK");
    }

    /// <summary>From the friends window to the chosen friend, whose park has a little game to play, until all is done there.</summary>
    public static void HelpFriend(this TestGame game)
    {
        game.Click("Visit");
        game.Arrive();
        game.PlayToTheEnd(game.Service<IFriendsManager>().Visits.GetVisitingFriend()!.ActiveMinigame!);
    }
}
