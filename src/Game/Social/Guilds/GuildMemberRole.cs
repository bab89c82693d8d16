namespace Halvorn.Fennic.Social.Guilds;

/// <summary>What somebody may do in his guild.</summary>
public enum GuildMemberRole
{
    Member = 0,
    CoLead = 1,
    Lead = 2,
}
