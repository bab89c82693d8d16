/*
 * Carries a member's id together with the role now held; the id starts as a new MongoId, not null.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>What a member has become.</summary>
public sealed class ChangeMemberRoleResponse
{
    public GuildMemberRole Role { get; set; }
    public MongoId MemberId { get; set; } = new();
}
