using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>The server has told who is in the guild.</summary>
public sealed class GuildMemberDataReceivedMessage(object sender) : MessageBase(sender);
