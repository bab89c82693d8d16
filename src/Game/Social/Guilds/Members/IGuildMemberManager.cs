using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Knows who is in the player's guild, and what each of them is there.</summary>
public interface IGuildMemberManager : IGuildSubManager
{
    /// <summary>The player himself; none while he is in no guild.</summary>
    IGuildMember? UserMember { get; }

    /// <summary>Asks first. With the player's own id he leaves the guild.</summary>
    void DeleteMember(MongoId memberId);

    /// <summary>A <see cref="GuildMemberDataReceivedMessage"/> follows.</summary>
    void RefreshMemberList();

    /// <summary>Asks first if the player is to give away the lead.</summary>
    void ChangeMemberRole(IGuildMember member, GuildMemberRole role);

    IGuildMember? GetMemberByUserId(string userId);

    IGuildMember? GetMemberByMemberId(string memberId);

    /// <summary>Whose park the player is in.</summary>
    string? CurrentlyVisitedUsername { get; }

    void VisitGuildMember(string userId, string userName);

    void ReturnToOwnZaz();

    /// <summary>What somebody with this experience has reached.</summary>
    VOGuildMemberLevelTemplate? GetLevelTemplateByXp(long xp);

    VOGuildMemberLevelTemplate? GetLevelTemplateByLevel(int level);

    /// <summary>For the guild manager, which has got the guild or lost it.</summary>
    void SetGuild(VOGuild? guild);
}
