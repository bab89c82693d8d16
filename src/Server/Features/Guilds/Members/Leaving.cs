/*
 * Hooks a step into GuildLife from the constructor, and that step lets members go at random by way
 * of GuildMembers.Remove. Leave and ThrowOut choose the member.
 */
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds.Members;

/// <summary>Now and then somebody whom nobody plays leaves his guild, or has to go because he never gives anything.</summary>
internal sealed class Leaving : IFeature
{
    /// <summary>In smaller guilds everybody is needed.</summary>
    private const int FewMembers = 4;

    private const double LeavingPerDay = 0.15, ThrownOutPerDay = 0.05;

    private readonly GuildMembers members;

    public Leaving(GuildLife life, GuildMembers members)
    {
        this.members = members;
        life.Add(span =>
        {
            // However many times the draw yields for the span, at most one member leaves.
            if (span.Guild.Members.Count > FewMembers && span.Times(LeavingPerDay) > 0) Leave(span);
            // Counts again because Leave may just have removed somebody: of five members four are
            // left, and nobody is thrown out.
            if (span.Guild.Members.Count > FewMembers && span.Times(ThrownOutPerDay) > 0) ThrowOut(span);
        });
    }

    private void Leave(GuildSpan span)
    {
        // If the draw hits a higher role, nobody leaves this time.
        if (span.Somebody() is { Role: GuildMemberRole.Member } tired) members.Remove(span.Documents, span.Guild, tired, span.Now);
    }

    private void ThrowOut(GuildSpan span)
    {
        if (span.Somebody(GuildDeed.ManageMembers) is not { } strict) return;
        // Only members who live by themselves and rank low enough for the strict one qualify. With
        // none, MinBy gives null.
        var lazy = span.Guild.Members.Where(other => other != strict && other.LivesByHimself && strict.Role.MayManage(other.Role))
            .MinBy(other => other.Xp);
        if (lazy is not null) members.Remove(span.Documents, span.Guild, lazy, span.Now);
    }
}
