using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>Somebody in a guild. What others see of him stands here too, so that a list of members needs no other document.</summary>
internal sealed class GuildMember
{
    /// <summary>Of his membership.</summary>
    public string Id { get; set; } = "";

    public string UserId { get; set; } = "";
    public string Name { get; set; } = "";
    public string AvatarId { get; set; } = "";
    public int UserLevel { get; set; }
    public GuildMemberRole Role { get; set; }

    /// <summary>What he has earned in the guild.</summary>
    public long Xp { get; set; }

    public int Level { get; set; } = 1;
    public DateTimeOffset Joined { get; set; }

    /// <summary>Nobody plays him: <see cref="GuildLife"/> does.</summary>
    public bool LivesByHimself { get; set; }
}
