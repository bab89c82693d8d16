namespace Halvorn.Fennic.Rules.Guilds;

/// <summary>Who may do what in a guild: the game offers nothing else, and the server takes nothing else.</summary>
public static class GuildRights
{
    public static GuildMemberRole LeastRoleFor(GuildDeed deed) => deed switch
    {
        GuildDeed.Look or GuildDeed.Post or GuildDeed.Donate => GuildMemberRole.Member,
        GuildDeed.HandOverLead or GuildDeed.Describe => GuildMemberRole.Lead,
        _ => GuildMemberRole.CoLead,
    };

    public static bool May(this GuildMemberRole role, GuildDeed deed) => role >= LeastRoleFor(deed);
}
