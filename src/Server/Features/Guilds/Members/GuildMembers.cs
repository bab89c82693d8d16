/*
 * Runs the member list of a guild for its players: they look at it, give roles and remove somebody
 * or themselves. A call first enters the guild through Guilds.Enter, which yields the sender's
 * guild and his own record in it, and then checks his role against that of the member concerned.
 * Remove does the actual parting and is shared with code that acts for guilds without a player's
 * call.
 */
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.SystemLog;

namespace Halvorn.Fennic.Server.Features.Guilds.Members;

/// <summary>Tells the members of a guild about each other, gives them their roles, and lets them go.</summary>
internal sealed class GuildMembers(Guilds guilds) : IFeature
{
    [Call("guild")]
    public IEnumerable<object> GetGuildMemberData(Player player, string guildId)
    {
        var sender = guilds.Enter(player, GuildDeed.Look, guildId);
        GuildPeople.Update(sender);
        return Guilds.RecordsOf(sender.Guild);
    }

    [Call("guild")]
    public object ChangeMemberRole(Player player, string memberId, GuildMemberRole role)
    {
        var sender = guilds.Enter(player, GuildDeed.ManageMembers);
        var member = Find(sender.Guild, memberId);
        // Judged by the sender's role as it was on entering, so this has to come before he steps
        // down below.
        if (!sender.Member.Role.MayGive(member.Role, role)) throw Guilds.No(GuildAnswer.InsufficientPermissions);
        // There is always one lead.
        if (role == GuildMemberRole.Lead) sender.Member.Role = GuildMemberRole.CoLead;
        // Set after the sender's own role, so if he names himself, this value is the one that
        // stays.
        member.Role = role;
        sender.Guild.Touch(GuildArea.Member, player.Now);
        return new { member.Role, MemberId = member.Id };
    }

    [Call("guild")]
    public string DeleteMember(Player player, string memberId)
    {
        // Asks only for the right to look, because somebody without any right to manage may still
        // want to leave. The next check tells the two cases apart.
        var sender = guilds.Enter(player, GuildDeed.Look);
        var member = Find(sender.Guild, memberId);
        var may = member == sender.Member ? member.Role.MayLeave(sender.Guild.Members.Count) : sender.Member.Role.MayManage(member.Role);
        if (!may) throw Guilds.No(GuildAnswer.InsufficientPermissions);
        Remove(player.Documents, sender.Guild, member, player.Now);
        return member.Id;
    }

    /// <summary>
    /// Checks no role, so the caller has to decide beforehand whether the member may go.
    /// </summary>
    public void Remove(Documents documents, Guild guild, GuildMember member, DateTimeOffset now)
    {
        documents.Get<Journal>(guild.Id).Add(now, "guild_member_deleted", new { Username = member.Name });
        guilds.Leave(documents, guild, member, now);
    }

    private static GuildMember Find(Guild guild, string memberId) =>
        guild.Members.Find(member => member.Id == memberId) ?? throw Guilds.No(GuildAnswer.NoMember);
}
