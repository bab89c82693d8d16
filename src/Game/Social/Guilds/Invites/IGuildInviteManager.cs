using Halvorn.Fennic.Social.Guilds.Search;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>
/// Brings players and guilds together: the guilds that there are, the player's applications and invitations, and those of his guild.
/// </summary>
public interface IGuildInviteManager : IGuildSubManager
{
    /// <summary>A <see cref="GuildSuggestionsReceivedMessage"/> follows.</summary>
    void GetGuildSuggestions(GuildSearchData searchData, int startIndex, int count);

    /// <summary>The player applies.</summary>
    void CreateInvite(string guildId, string message);

    /// <summary>The player thinks better of it.</summary>
    void RemoveInvite(string inviteId);

    /// <summary>His guild doesn't want the applicant.</summary>
    void DeclineInvite(string inviteId);

    /// <summary>His guild takes the applicant.</summary>
    void AcceptInvite(string inviteId);

    /// <summary>An <see cref="AllApplicantGuildInvitesReceivedMessage"/> follows.</summary>
    void GetAllInvitesForApplicant();

    /// <summary>An <see cref="AllGuildInvitesReceivedMessage"/> follows.</summary>
    void GetAllInvitesForGuild(bool forceRefresh);

    /// <summary>His guild invites the player whom the support knows by this id.</summary>
    void CreateInviteFromGuild(string supportId);

    void DeclineInviteSentByGuild(string inviteId);

    void RemoveInviteSentByGuild(string inviteId);

    void AcceptInviteSentByGuild(string inviteId);

    /// <summary>The player's own, while he is in no guild.</summary>
    List<VOApplicantGuildInvite> ApplicantInvites { get; }

    /// <summary>Those of his guild, for its leads.</summary>
    List<VOGuildInvite> GuildInvites { get; }

    bool NewInviteAllowed { get; }

    /// <summary>A <see cref="GuildInfoReceivedMessage"/> follows.</summary>
    void GetGuildInfo(string guildId);

    void VisitApplicantZaz(string userId, string username);

    void ReturnToOwnZaz();

    /// <summary>That of the player whose park is being visited.</summary>
    VOGuildInvite? GetInviteForCurrentVisit();

    void ShowGuildInviteWindow();

    /// <summary>Somebody wants to join, and the player hasn't seen it yet.</summary>
    bool NewInvitesAvailable { get; }

    void SetSearching(string guildId, bool searching);
}
