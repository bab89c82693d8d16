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
        if (name is null) return;
        game.Click("Input");
        game.Player.Type(name);
        game.Click("That's it");
        game.Answer("OK");
    }
}
