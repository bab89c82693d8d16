using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Friends.Messages;

/// <summary>The server has answered to a message that the player has written.</summary>
public sealed class FriendMessageCreatedMessage(object sender, FriendMessageResult result) : MessageBase(sender)
{
    public FriendMessageResult Result => result;
}
