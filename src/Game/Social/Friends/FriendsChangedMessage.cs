using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>The list of friends has changed, or somebody wants to hear it again.</summary>
/// <param name="sender">Who tells it.</param>
/// <param name="friends">All of them, with those who are only invited.</param>
/// <param name="total">How many fill a place.</param>
/// <param name="handleAllFriendsCount">How many the server counts as still to help.</param>
public sealed class FriendsChangedMessage(object sender, IReadOnlyList<IFriend> friends, int total, int handleAllFriendsCount)
    : MessageBase(sender)
{
    public IReadOnlyList<IFriend> Friends => friends;
    public int Total => total;
    public int HandleAllFriendsCount => handleAllFriendsCount;
}
