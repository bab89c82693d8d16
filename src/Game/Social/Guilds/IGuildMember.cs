namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Somebody in a guild.</summary>
public interface IGuildMember
{
    GuildMemberRole Role { get; }
}
