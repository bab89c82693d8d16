using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>Somebody has applied, or answered an invitation.</summary>
public sealed class NewGuildInvitesAvailableMessage(object sender) : MessageBase(sender);
