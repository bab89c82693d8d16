using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds.Members;

/// <summary>Now and then somebody who lives by himself leaves his guild, or has to go because he never gives anything.</summary>
internal sealed class Leaving : IFeature
{
    /// <summary>In smaller guilds everybody is needed.</summary>
    private const int FewMembers = 4;

    private const double LeavingPerDay = 0.01, ThrownOutPerDay = 0.005;

    private readonly GuildMembers members;

    public Leaving(GuildLife life, GuildMembers members)
    {
        this.members = members;
        life.Add(Leave);
        life.Add(ThrowOut);
    }

    private void Leave(GuildSpan span)
    {
        var count = span.Guild.Members.Count;
        if (count > FewMembers && span.Times(count * LeavingPerDay) > 0 && span.Somebody() is { } tired && tired.Role.MayLeave(count))
            members.Remove(span.Documents, span.Guild, tired, span.Now);
    }

    private void ThrowOut(GuildSpan span)
    {
        var count = span.Guild.Members.Count;
        if (count <= FewMembers || span.Times(count * ThrownOutPerDay) == 0 || span.Somebody(GuildDeed.ManageMembers) is not { } strict) return;
        if (span.Guild.Members.Where(other => other != strict && other.LivesByHimself && strict.Role.MayManage(other.Role))
            .MinBy(other => other.Xp) is { } lazy) members.Remove(span.Documents, span.Guild, lazy, span.Now);
    }
}
