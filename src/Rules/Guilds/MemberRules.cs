namespace Halvorn.Fennic.Rules.Guilds;

/// <summary>Who may change what others are in a guild, and who may go.</summary>
public static class MemberRules
{
    /// <summary>Nobody touches the lead.</summary>
    public static bool MayManage(this GuildMemberRole role, GuildMemberRole other) =>
        role.May(GuildDeed.ManageMembers) && other != GuildMemberRole.Lead;

    public static bool MayGive(this GuildMemberRole role, GuildMemberRole other, GuildMemberRole given) =>
        role.MayManage(other) && (given != GuildMemberRole.Lead || role.May(GuildDeed.HandOverLead));

    /// <summary>The lead stays as long as there is somebody whom he leads.</summary>
    public static bool MayLeave(this GuildMemberRole role, int members) => role != GuildMemberRole.Lead || members == 1;
}
