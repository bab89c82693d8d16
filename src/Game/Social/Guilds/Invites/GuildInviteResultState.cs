/*
 * Names four outcome strings for invitations by aliasing constants of GuildAnswer, so each value
 * is defined only there and both names compare equal.
 */
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>The usual ends of an invitation or application.</summary>
public static class GuildInviteResultState
{
    public const string SUCCESS = GuildAnswer.Success;
    public const string INVALID_IN_GUILD = GuildAnswer.InGuild;
    public const string INVALID_GUILD_NOT_FOUND = GuildAnswer.GuildNotFound;
    public const string INVALID_GUILD_MAX_MEMBERS = GuildAnswer.GuildFull;
}
