using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>The applications to the guild and its invitations are there.</summary>
public sealed class AllGuildInvitesReceivedMessage(object sender) : MessageBase(sender);
