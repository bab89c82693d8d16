/*
 * Maps a guild role to the name of its icon; a value other than Lead or CoLead falls back to the
 * member icon, so the lookup does not throw.
 */
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Shows what somebody is in his guild.</summary>
public static class GuildMemberRoleExtensions
{
    public const string ICON_MEMBER = "icon_guildrole_member", ICON_COLEAD = "icon_guildrole_colead", ICON_LEAD = "icon_guildrole_lead";

    public static string GetIconName(this GuildMemberRole role) => role switch
    {
        GuildMemberRole.Lead => ICON_LEAD,
        GuildMemberRole.CoLead => ICON_COLEAD,
        _ => ICON_MEMBER,
    };
}
