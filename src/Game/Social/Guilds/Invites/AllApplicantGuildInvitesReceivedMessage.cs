using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>The player's own applications and invitations are there.</summary>
public sealed class AllApplicantGuildInvitesReceivedMessage(object sender) : MessageBase(sender);
