using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>The server has answered to an invitation, whatever it says.</summary>
public sealed class FriendInvitedMessage(object sender) : MessageBase(sender);
