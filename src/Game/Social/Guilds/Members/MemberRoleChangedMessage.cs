using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>A member has become something else, or the server has refused it.</summary>
public sealed class MemberRoleChangedMessage(object sender) : MessageBase(sender);
