using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>The list of friends has changed.</summary>
public sealed class FriendsChangedMessage(object sender) : MessageBase(sender);
