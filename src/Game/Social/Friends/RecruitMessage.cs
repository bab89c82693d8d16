using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>The player has followed a friend's link. His referrer says so already.</summary>
public sealed class RecruitMessage(object sender) : MessageBase(sender);
