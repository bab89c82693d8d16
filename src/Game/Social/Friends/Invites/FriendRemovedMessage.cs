using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>A friendship or an invitation has ended.</summary>
public sealed class FriendRemovedMessage(object sender) : MessageBase(sender);
