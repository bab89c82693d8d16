namespace Halvorn.Fennic.Rules.Guilds;

/// <summary>What somebody is in his guild. Whoever is more may do more.</summary>
public enum GuildMemberRole
{
    Member = 0,
    CoLead = 1,
    Lead = 2,
}
