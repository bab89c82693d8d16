/*
 * Sends requests to the server's guild service and hands out the answers. For each server method
 * used there is a call object, made once in the constructor with the server's name for it, and a
 * method that sends it with its arguments. These methods return nothing: an answer arrives at the
 * call's OnComplete, as GuildManager uses it for getGuild and setDescriptionAndLanguage, so a
 * handler has to be attached before the answer comes. No guild data is kept here, and arguments
 * are passed on unchecked.
 */
using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.SystemLog.Shared;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Board;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Social.Guilds.Donations;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Halvorn.Fennic.Social.Guilds.Events;
using Halvorn.Fennic.Social.Guilds.Invites;
using Halvorn.Fennic.Social.Guilds.Members;
using Halvorn.Fennic.Social.Guilds.Rankings;
using Halvorn.Fennic.Social.Guilds.Search;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>The server's service "guild": all that is asked of guilds, except what is paid for.</summary>
public sealed class GuildService : BaseService
{
    /// <summary>
    /// The texts are the server's method names and must stay as they are when a property is
    /// renamed; the compiler does not notice a wrong one.
    /// </summary>
    public GuildService(IRemoteServices remoting) : base(remoting, "guild")
    {
        getGuild = new(this, "getGuild") { Unasked = true };
        setDescriptionAndLanguage = new(this, "setDescriptionAndLanguage");
        setSearching = new(this, "setSearching");
        getGuildHistory = new(this, "getGuildHistory");

        setEmblem = new(this, "setEmblem");
        refreshEmblem = new(this, "refreshEmblem") { Unasked = true };
        getCurrentGuildEvent = new(this, "getCurrentGuildEvent") { Unasked = true };

        getNotificationsForGuild = new(this, "getNotificationsForGuild");
        sendUserNotification = new(this, "sendUserNotification");
        pinNotification = new(this, "pinNotification");
        deleteNotification = new(this, "deleteNotification");

        // Here the server's name differs from the property's; the same goes for deleteInvite and
        // the two global ranking calls at the end.
        getGuildSuggestions = new(this, "getGuildSuggestionsAdvanced");
        getGuildInfo = new(this, "getGuildInfo");
        createInvite = new(this, "createInvite");
        createInviteFromGuild = new(this, "createInviteFromGuild");
        deleteInvite = new(this, "removeInvite");
        declineInvite = new(this, "declineInvite");
        acceptInvite = new(this, "acceptInvite");
        removeInviteSentByGuild = new(this, "removeInviteSentByGuild");
        declineInviteSentByGuild = new(this, "declineInviteSentByGuild");
        acceptInviteSentByGuild = new(this, "acceptInviteSentByGuild");
        getInvitesForApplicant = new(this, "getInvitesForApplicant") { Unasked = true };
        getInvitesForGuild = new(this, "getInvitesForGuild");
        getDataForApplicantInvites = new(this, "getDataForApplicantInvites");
        getDataForGuildInvites = new(this, "getDataForGuildInvites");

        getGuildMemberData = new(this, "getGuildMemberData");
        changeMemberRole = new(this, "changeMemberRole");
        deleteMember = new(this, "deleteMember");

        refreshDonations = new(this, "refreshDonations");
        startDonation = new(this, "startDonation");
        redeemDonation = new(this, "redeemDonation");
        getGuildDonationRanking = new(this, "getGuildDonationRanking");
        getGuildDonationRankingForDonation = new(this, "getGuildDonationRankingForDonation");
        getGuildDonationHistory = new(this, "getGuildDonationHistory");

        getAllActiveContests = new(this, "getAllActiveContests") { Unasked = true };
        getAllPastContests = new(this, "getAllPastContests");
        getCurrentContests = new(this, "getCurrentContests") { Unasked = true };
        participateInContest = new(this, "participateInContest");
        getGlobalRankingForContest = new(this, "getGlobalRankingForContest");
        getRankingPageForUsersGuild = new(this, "getRankingPageForUsersGuild");
        getPendingContestRewards = new(this, "getPendingContestRewards") { Unasked = true };

        getGlobalRankingPage = new(this, "getGlobalGuildRankingPage");
        getGlobalRankingPageForUsersGuild = new(this, "getGlobalGuildRankingPageForUser");
    }

    /// <summary>
    /// Null means that the player is in no guild. GuildManager takes it as a sign that he has left
    /// if it still holds one.
    /// </summary>
    public MvtJsonCall<VOGuild?> getGuild { get; }
    /// <summary>
    /// The answer is a code, and a refusal arrives through OnComplete as well: GuildManager
    /// compares it with GuildAnswer.Success and shows anything else to the player.
    /// </summary>
    public MvtJsonCall<string> setDescriptionAndLanguage { get; }
    public MvtJsonCall<bool> setSearching { get; }
    public MvtJsonCall<VOLogResponse> getGuildHistory { get; }

    public MvtJsonCall<string> setEmblem { get; }
    public MvtJsonCall<VOEmblemInfo?> refreshEmblem { get; }
    /// <summary>
    /// May be null. The guild from getGuild brings its ActiveEvent too, so an event can reach the
    /// game in two ways.
    /// </summary>
    public MvtJsonCall<VOGuildEvent?> getCurrentGuildEvent { get; }

    public MvtJsonCall<GetNotificationsForGuildResponse> getNotificationsForGuild { get; }
    public MvtJsonCall<bool> sendUserNotification { get; }
    public MvtJsonCall<string> pinNotification { get; }
    public MvtJsonCall<string> deleteNotification { get; }

    public MvtJsonCall<List<GuildSuggestionResult>> getGuildSuggestions { get; }
    public MvtJsonCall<GuildInfoResult> getGuildInfo { get; }
    /// <summary>
    /// Invites run two ways. createInvite names a guild, so it comes from a player;
    /// createInviteFromGuild names a player. The calls with SentByGuild in their names deal with
    /// the second kind.
    /// </summary>
    public MvtJsonCall<GuildInviteResult> createInvite { get; }
    public MvtJsonCall<GuildInviteResult> createInviteFromGuild { get; }
    public MvtJsonCall<string> deleteInvite { get; }
    public MvtJsonCall<string> declineInvite { get; }
    public MvtJsonCall<GuildInviteResult> acceptInvite { get; }
    public MvtJsonCall<string> removeInviteSentByGuild { get; }
    public MvtJsonCall<string> declineInviteSentByGuild { get; }
    public MvtJsonCall<GuildInviteResult> acceptInviteSentByGuild { get; }
    public MvtJsonCall<List<VOApplicantGuildInvite>> getInvitesForApplicant { get; }
    public MvtJsonCall<List<VOGuildInvite>> getInvitesForGuild { get; }
    public MvtJsonCall<List<VOApplicantGuildInvite>> getDataForApplicantInvites { get; }
    public MvtJsonCall<List<VOGuildInvite>> getDataForGuildInvites { get; }

    public MvtJsonCall<List<VOGuildMember>> getGuildMemberData { get; }
    public MvtJsonCall<ChangeMemberRoleResponse> changeMemberRole { get; }
    public MvtJsonCall<MongoId> deleteMember { get; }

    public MvtJsonCall<List<VOGuildDonation>> refreshDonations { get; }
    public MvtJsonCall<GuildDonationResult> startDonation { get; }
    public MvtJsonCall<GuildDonationResult> redeemDonation { get; }
    public MvtJsonCall<List<GuildDonationRankingEntry>> getGuildDonationRanking { get; }
    public MvtJsonCall<DonationRankingForDonationResponse> getGuildDonationRankingForDonation { get; }
    public MvtJsonCall<VOGuildDonationLogResponse> getGuildDonationHistory { get; }

    public MvtJsonCall<List<IGuildContest>> getAllActiveContests { get; }
    public MvtJsonCall<List<IGuildContest>> getAllPastContests { get; }
    public MvtJsonCall<List<IGuildContest>> getCurrentContests { get; }
    public MvtJsonCall<string> participateInContest { get; }
    public MvtJsonCall<GuildScoreResponse> getGlobalRankingForContest { get; }
    public MvtJsonCall<GuildScoreResponse> getRankingPageForUsersGuild { get; }
    public MvtJsonCall<List<VOGuildContestReward>> getPendingContestRewards { get; }

    public MvtJsonCall<List<VOGuildRank>> getGlobalRankingPage { get; }
    public MvtJsonCall<List<VOGuildRank>> getGlobalRankingPageForUsersGuild { get; }

    /// <summary>
    /// GuildManager also sends this after a change was accepted, so that it holds what the server
    /// has stored and not its own guess.
    /// </summary>
    public void GetGuild() => getGuild.Send();

    /// <summary>
    /// Send takes its arguments by position. The type of a call fixes its answer but not its
    /// arguments, so the compiler does not report a wrong order or number. The order here has to be
    /// the one that the server expects.
    /// </summary>
    public void SetDescriptionAndLanguage(string description, string languageCode) =>
        setDescriptionAndLanguage.Send(description, languageCode);

    /// <summary>
    /// Needs the guild's id, unlike SetDescriptionAndLanguage, which sends none. The method of the
    /// same name in GuildManager changes the held guild and does not call this one.
    /// </summary>
    public void SetSearching(string guildId, bool searching) => setSearching.Send(guildId, searching);

    /// <param name="guildID">The player's own guild.</param>
    /// <param name="filters">Categories with their subtypes; none for everything.</param>
    /// <param name="timestamp">In milliseconds. Older entries are wanted.</param>
    /// <param name="count">How many at most.</param>
    public void GetGuildHistory(string guildID, List<string>? filters, long timestamp, int count) =>
        getGuildHistory.Send(guildID, filters, timestamp, count);

    public void SetEmblem(VOEmblemInfo emblem) => setEmblem.Send(emblem);

    public void RefreshEmblem(string guildId) => refreshEmblem.Send(guildId);

    public void GetCurrentGuildEvent() => getCurrentGuildEvent.Send();

    /// <summary>
    /// With pinnedOnly the answer is a part of the board, yet it comes through the same call as the
    /// whole. A listener that stores it has to know which of the two was asked for.
    /// </summary>
    public void GetNotificationsForGuild(string guildId, bool pinnedOnly) => getNotificationsForGuild.Send(guildId, pinnedOnly);

    public void SendUserNotification(string guildId, string message, int messageType) =>
        sendUserNotification.Send(guildId, message, messageType);

    /// <summary>
    /// One call serves both directions: true pins the entry, false takes the pin off.
    /// </summary>
    public void PinNotification(string notificationId, bool pin) => pinNotification.Send(notificationId, pin);

    public void DeleteNotification(string notificationId) => deleteNotification.Send(notificationId);

    /// <summary>
    /// Eight arguments go by position, and neighbours share a type: sortXp with sortMembers,
    /// showFull with showNotSearching, startIndex with count. Swapped, they still compile. For
    /// paging, startIndex moves on by count: with a count of 20, a step from 20 to 40 asks for the
    /// next page.
    /// </summary>
    public void GetGuildSuggestions(
        string guildName, string languageCode, int sortXp, int sortMembers, bool showFull, bool showNotSearching, int startIndex, int count) =>
        getGuildSuggestions.Send(guildName, languageCode, sortXp, sortMembers, showFull, showNotSearching, startIndex, count);

    public void GetGuildInfo(string guildId) => getGuildInfo.Send(guildId);

    public void CreateInvite(string guildId, string message) => createInvite.Send(guildId, message);

    /// <param name="supportId">The six characters by which players name each other.</param>
    public void CreateInviteFromGuild(string supportId) => createInviteFromGuild.Send(supportId);

    public void DeleteInvite(string inviteId) => deleteInvite.Send(inviteId);

    /// <summary>
    /// An applicant's invite is declined or accepted with the guild's id first and its own second,
    /// while the SentByGuild calls take the invite's id alone. Both ids are strings, so the
    /// compiler accepts them in the wrong order.
    /// </summary>
    public void DeclineInvite(string guildId, string inviteId) => declineInvite.Send(guildId, inviteId);

    public void AcceptInvite(string guildId, string inviteId) => acceptInvite.Send(guildId, inviteId);

    public void RemoveInviteSentByGuild(string inviteId) => removeInviteSentByGuild.Send(inviteId);

    public void DeclineInviteSentByGuild(string inviteId) => declineInviteSentByGuild.Send(inviteId);

    public void AcceptInviteSentByGuild(string inviteId) => acceptInviteSentByGuild.Send(inviteId);

    public void GetInvitesForApplicant(bool addGuildInfo) => getInvitesForApplicant.Send(addGuildInfo);

    public void GetInvitesForGuild(bool addApplicantInfo) => getInvitesForGuild.Send(addApplicantInfo);

    /// <summary>
    /// Takes ids of invites, not of guilds. The answer has the same type as that of
    /// GetInvitesForApplicant but comes on a call of its own, so a handler for one does not hear
    /// the other.
    /// </summary>
    public void GetDataForApplicantInvites(List<string> inviteIds) => getDataForApplicantInvites.Send(inviteIds);

    public void GetDataForGuildInvites(List<string> inviteIds) => getDataForGuildInvites.Send(inviteIds);

    public void GetGuildMemberData(string guildId) => getGuildMemberData.Send(guildId);

    public void ChangeMemberRole(string memberId, GuildMemberRole role) => changeMemberRole.Send(memberId, role);

    /// <summary>With his own id, the player leaves.</summary>
    public void DeleteMember(string memberId) => deleteMember.Send(memberId);

    public void RefreshDonations(string guildId) => refreshDonations.Send(guildId);

    /// <summary>
    /// Wants the id of a template, while RedeemDonation wants the id of a donation. In both the
    /// guild comes second; in GetGuildDonationRankingForDonation it comes first.
    /// </summary>
    public void StartDonation(string donationTemplateId, string guildId) => startDonation.Send(donationTemplateId, guildId);

    public void RedeemDonation(string donationId, string guildId) => redeemDonation.Send(donationId, guildId);

    public void GetGuildDonationRanking(string guildId) => getGuildDonationRanking.Send(guildId);

    public void GetGuildDonationRankingForDonation(string guildId, string donationId) =>
        getGuildDonationRankingForDonation.Send(guildId, donationId);

    /// <inheritdoc cref="GetGuildHistory"/>
    public void GetGuildDonationHistory(string guildId, List<string>? filters, long timestamp, int count) =>
        getGuildDonationHistory.Send(guildId, filters, timestamp, count);

    public void GetAllActiveContests() => getAllActiveContests.Send();

    public void GetAllPastContests() => getAllPastContests.Send();

    /// <summary>
    /// Unlike the active and past contests, the current ones are asked for one guild, whose id must
    /// be given.
    /// </summary>
    public void GetCurrentContests(string guildId) => getCurrentContests.Send(guildId);

    public void ParticipateInContest(string contestId) => participateInContest.Send(contestId);

    /// <summary>
    /// Asks for a stretch of the ranking: a startRank of 51 with 50 entries reaches to rank 100.
    /// </summary>
    public void GetGlobalRankingForContest(string contestId, int startRank, int numOfEntriesToFetch) =>
        getGlobalRankingForContest.Send(contestId, startRank, numOfEntriesToFetch);

    /// <summary>
    /// No start rank is given, since the page wanted is the one around the player's guild; the
    /// contest still has to be named.
    /// </summary>
    public void GetRankingPageForUsersGuild(string contestId, int numOfEntriesToFetch) =>
        getRankingPageForUsersGuild.Send(contestId, numOfEntriesToFetch);

    public void GetPendingContestRewards() => getPendingContestRewards.Send();

    public void GetGlobalRankingPage(int startRank, int numEntries) => getGlobalRankingPage.Send(startRank, numEntries);

    /// <summary>
    /// Like GetRankingPageForUsersGuild, but for the ranking outside the contests, so there is no
    /// contest id. The answer is a list of VOGuildRank and not a GuildScoreResponse.
    /// </summary>
    public void GetGlobalRankingPageForUsersGuild(int numEntries) => getGlobalRankingPageForUsersGuild.Send(numEntries);
}
