using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>So many players ask for this one's friendship.</summary>
public sealed class FriendInvitesReceivedMessage(object sender, int count) : MessageBase(sender)
{
    public int Count => count;
}
