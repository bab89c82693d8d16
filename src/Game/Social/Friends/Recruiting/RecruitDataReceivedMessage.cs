using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>The server has told how many players have come to the game through this one.</summary>
public sealed class RecruitDataReceivedMessage(object sender) : MessageBase(sender);
