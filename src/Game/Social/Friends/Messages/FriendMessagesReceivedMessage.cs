using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Friends.Messages;

/// <summary>All that the player and one friend have written, the oldest first.</summary>
public sealed class FriendMessagesReceivedMessage(object sender, IReadOnlyList<IFriendMessage> messages) : MessageBase(sender)
{
    public IReadOnlyList<IFriendMessage> Messages => messages;
}
