using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>Some time in the life of a guild, in which those do something whom nobody plays.</summary>
internal sealed record GuildSpan(Documents Documents, Guild Guild, DateTimeOffset Now, TimeSpan Passed, Random Luck)
{
    /// <inheritdoc cref="GuildSender.Get"/>
    public T Get<T>(string part = "") where T : class, new() => Documents.Get<T>(Guild.Id, part);

    /// <summary>How often something has happened in this time.</summary>
    public int Times(double perDay, int atMost = 1)
    {
        var expected = perDay * Passed.TotalDays;
        return Math.Min(atMost, (int)expected + (Luck.NextDouble() < expected % 1 ? 1 : 0));
    }

    /// <summary>Any of them who may do it; none if there is nobody.</summary>
    public GuildMember? Somebody(GuildDeed deed = GuildDeed.Look)
    {
        var able = Guild.Members.FindAll(member => member.LivesByHimself && member.Role.May(deed));
        return able.Count == 0 ? null : able[Luck.Next(able.Count)];
    }
}
