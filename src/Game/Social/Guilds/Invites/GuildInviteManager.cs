/*
 * Handles applications and invitations from both sides, that of the player who looks for a guild
 * and that of the guild. Its methods pass requests to GuildService, and the answers come back
 * through the handlers that Initialize attaches. A list comes in up to two steps: it is merged
 * into the known one, entries that lack data are asked for by id, and then a message tells the
 * windows that it is there. visitedUser links a visit to an applicant's park with his invite.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.SystemLog.Shared;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.History;
using Halvorn.Fennic.Social.Guilds.Search;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <inheritdoc cref="IGuildInviteManager"/>
public sealed class GuildInviteManager : IGuildInviteManager, IEntryDataProvider
{
    public const string PP_LAST_UPDATE = "invites_last_update";

    private readonly IMessageBus bus;
    private readonly GuildService service;
    private readonly IGuildManager guilds;
    private readonly IGameConstants constants;
    private readonly ICoroutineStarter routines;
    private readonly LastUpdate lastUpdate = new(PP_LAST_UPDATE);
    private readonly CallHandlers handlers = new();
    /// <summary>
    /// Whose park is being visited as an applicant's; null when no such visit is on.
    /// </summary>
    private string? visitedUser;

    public GuildInviteManager(
        IMessageBus bus, GuildService service, IGuildManager guilds, IGameConstants constants, ICoroutineStarter routines, IGuildHistory? history)
    {
        (this.bus, this.service, this.guilds, this.constants, this.routines) = (bus, service, guilds, constants, routines);
        // Without a history the manager works as usual, and only the log lacks this category.
        history?.RegisterEntryDataProvider(this);
    }

    public List<VOApplicantGuildInvite> ApplicantInvites { get; } = [];
    public List<VOGuildInvite> GuildInvites { get; } = [];
    public bool NewInvitesAvailable { get; private set; }

    /// <summary>
    /// Invitations from guilds take no room: with a maximum of 5, four applications and three
    /// invitations still allow one more. It goes by the list as last fetched.
    /// </summary>
    public bool NewInviteAllowed => guilds.Guild is null
        && ApplicantInvites.Count(static invite => !invite.Data.CreatedByGuild) < constants.GetNumber("max_guild_invites");

    /// <summary>
    /// Together with SubTypes this forms the types the log filters by, such as "invites_declined".
    /// </summary>
    public string Category => "invites";
    public string[] SubTypes => ["accepted", "declined", "accepted_by_applicant", "declined_by_applicant"];

    private string GuildId => $"{guilds.Guild?.Id}";

    /// <summary>
    /// Has to run before the first request, since the answers reach this class through these
    /// handlers. DeInitialize takes them off again, so the two belong in pairs.
    /// </summary>
    public void Initialize(GetGuildTemplatesResponse templates)
    {
        // A missing result is passed on as an empty list, so listeners needn't check for null.
        handlers.Add(service.getGuildSuggestions, found => bus.Publish(new GuildSuggestionsReceivedMessage(this, found ?? [])), LogError);
        handlers.Add(service.getGuildInfo, info => bus.Publish(new GuildInfoReceivedMessage(this, info)), LogError);

        // A call that fails is told to the player as "unknown", not just logged.
        handlers.Add(service.createInvite, answer => AfterApplicant("creation", answer.Result), _ => Tell("creation", "unknown"));
        handlers.Add(service.deleteInvite, _ => GetAllInvitesForApplicant(), LogError);
        handlers.Add(service.declineInviteSentByGuild, answer => AfterApplicant("decline_from_guild", answer), LogError);
        // Whatever the result, the guild is fetched and not the invites, as the player may be in
        // one now.
        handlers.Add(service.acceptInviteSentByGuild, answer =>
        {
            Tell("accept_from_guild", answer.Result);
            service.GetGuild();
        }, LogError);

        handlers.Add(service.acceptInvite, answer => AfterGuild("accept", answer.Result), LogError);
        handlers.Add(service.declineInvite, answer => AfterGuild("decline", answer), LogError);
        handlers.Add(service.createInviteFromGuild, answer => AfterGuild("creation_from_guild", answer.Result), LogError);
        handlers.Add(service.removeInviteSentByGuild, answer => AfterGuild("remove_from_guild", answer), LogError);
        // An error takes the same way as a refusal, so the switch is turned back in both cases.
        handlers.Add(service.setSearching, OnSearchingSet, _ => OnSearchingSet(false));

        handlers.Add(service.getInvitesForApplicant, OnApplicantInvites, LogError);
        handlers.Add(service.getDataForApplicantInvites, OnApplicantData, LogError);
        handlers.Add(service.getInvitesForGuild, OnGuildInvites, LogError);
        handlers.Add(service.getDataForGuildInvites, OnGuildData, LogError);
    }

    /// <summary>What was written to the guild that the player has left is none of his business.</summary>
    public void DeInitialize()
    {
        // ApplicantInvites stays, as those are the player's own and not the guild's.
        handlers.Clear();
        GuildInvites.Clear();
        NewInvitesAvailable = false;
    }

    /// <summary>Only leads are told, and the list is fetched when one of them looks at it.</summary>
    public void OnGuildNewsReceived(GetGuildNewsResponse news)
    {
        // The role is checked first, so for somebody who may not invite, lastUpdate doesn't move
        // on. A missing member counts as not allowed.
        if (guilds.UserMember?.Role.May(GuildDeed.Invite) != true || !lastUpdate.Advance(news.LastInviteUpdate)) return;
        NewInvitesAvailable = true;
        bus.Publish(new NewGuildInvitesAvailableMessage(this));
    }

    public Dictionary<string, string> PreprocessEntryData(string type, Dictionary<string, string> tokens) => tokens;

    public void GetGuildSuggestions(GuildSearchData searchData, int startIndex, int count) => service.GetGuildSuggestions(
        searchData.SearchText ?? "", searchData.LanguageCode ?? "", (int)searchData.SortXpState, (int)searchData.SortFreeSlotsState,
        searchData.ShowFull, searchData.ShowNonSearching, startIndex, count);

    public void GetGuildInfo(string guildId) => service.GetGuildInfo(guildId);

    public void CreateInvite(string guildId, string message) => service.CreateInvite(guildId, message);

    public void RemoveInvite(string inviteId) => service.DeleteInvite(inviteId);

    public void DeclineInvite(string inviteId) => service.DeclineInvite(GuildId, inviteId);

    public void AcceptInvite(string inviteId) => service.AcceptInvite(GuildId, inviteId);

    public void CreateInviteFromGuild(string supportId) => service.CreateInviteFromGuild(supportId);

    public void DeclineInviteSentByGuild(string inviteId) => service.DeclineInviteSentByGuild(inviteId);

    public void RemoveInviteSentByGuild(string inviteId) => service.RemoveInviteSentByGuild(inviteId);

    public void AcceptInviteSentByGuild(string inviteId) => service.AcceptInviteSentByGuild(inviteId);

    public void SetSearching(string guildId, bool searching) => service.SetSearching(guildId, searching);

    /// <summary>
    /// Guild details come along only while nothing is known. Later the plain list will do, and
    /// OnApplicantInvites asks by id for what new entries lack.
    /// </summary>
    public void GetAllInvitesForApplicant() => service.GetInvitesForApplicant(addGuildInfo: ApplicantInvites.Count == 0);

    public void GetAllInvitesForGuild(bool forceRefresh)
    {
        // Fetches if no update has been noted yet, if the caller insists, or if news has come.
        // Otherwise the known list is announced at once, so the caller waits for the same message
        // either way.
        if (lastUpdate.Time is null || forceRefresh || NewInvitesAvailable)
            service.GetInvitesForGuild(addApplicantInfo: GuildInvites.Count == 0);
        else bus.Publish(new AllGuildInvitesReceivedMessage(this));
    }

    /// <summary>
    /// Null if the visited player's invite has left the list meanwhile.
    /// </summary>
    public VOGuildInvite? GetInviteForCurrentVisit() => GuildInvites.Find(invite => invite.Data.UserId == visitedUser);

    public void ShowGuildInviteWindow() => guilds.ShowWindow<GuildInvitesWindow>();

    public void VisitApplicantZaz(string userId, string username)
    {
        // Set before the journey, because the overlay asks for the invite as soon as the park has
        // switched.
        visitedUser = userId;
        bus.TravelTo(this, userId, username, InstanceType.Applicant, ReturnToOwnZaz);
    }

    public void ReturnToOwnZaz()
    {
        visitedUser = null;
        // Whoever has lost his guild during the visit comes home without a window, as the invites
        // belong to a guild.
        bus.TravelHome(this, routines, guilds.Guild is null ? null : typeof(GuildInvitesWindow));
    }

    /// <summary>
    /// The action is part of the key: "accept" gives "guild_invite_accept".
    /// </summary>
    private void Tell(string action, string result) => bus.Show(new ShowGuildAnswerMessage(this, $"guild_invite_{action}", result));

    private void AfterApplicant(string action, string result)
    {
        Tell(action, result);
        // Fetched after a refusal too, since the list here may be out of date.
        GetAllInvitesForApplicant();
    }

    private void AfterGuild(string action, string result)
    {
        Tell(action, result);
        // Forced, as otherwise the known list could be announced again with the answered invite
        // still in it.
        GetAllInvitesForGuild(forceRefresh: true);
    }

    /// <summary>Where it was refused, the guild does what it did before.</summary>
    private void OnSearchingSet(bool done)
    {
        if (done || guilds.Guild is not { } guild) return;
        // Turns over what the guild holds now, so it counts on the wish having been entered
        // already: asked for true and refused, true goes back to false.
        guilds.SetSearching(!guild.Searching);
        bus.Warn(this, "guild_set_searching_failed");
        GetAllInvitesForGuild(forceRefresh: true);
    }

    private void OnApplicantInvites(List<VOApplicantGuildInvite>? received)
    {
        Merge(ApplicantInvites, received, static invite => invite.Data);
        // If anything is lacking, the message waits for OnApplicantData.
        if (Incomplete(ApplicantInvites, static invite => invite.NeedsAdditionalData, static invite => invite.Data) is { Count: > 0 } ids)
            service.GetDataForApplicantInvites(ids);
        else bus.Publish(new AllApplicantGuildInvitesReceivedMessage(this));
    }

    private void OnApplicantData(List<VOApplicantGuildInvite>? received)
    {
        Complete(ApplicantInvites, received, static invite => invite.Data);
        // Sent without looking for gaps again, so an entry that stays incomplete can't start an
        // endless round of requests.
        bus.Publish(new AllApplicantGuildInvitesReceivedMessage(this));
    }

    private void OnGuildInvites(List<VOGuildInvite>? received)
    {
        // Whoever was thrown out gets none either, and hears of it now.
        if (received is null or []) service.GetGuild();
        // An empty or missing answer still comes here, and empties the known list.
        Merge(GuildInvites, received, static invite => invite.Data);
        if (Incomplete(GuildInvites, static invite => invite.NeedsAdditionalData, static invite => invite.Data) is { Count: > 0 } ids)
            service.GetDataForGuildInvites(ids);
        else TellGuildInvites();
    }

    private void OnGuildData(List<VOGuildInvite>? received)
    {
        Complete(GuildInvites, received, static invite => invite.Data);
        TellGuildInvites();
    }

    private void TellGuildInvites()
    {
        // Lowered when the list has come, not when it is asked for, so after a failed request the
        // next look fetches again. It goes before the message, so listeners find it lowered.
        NewInvitesAvailable = false;
        bus.Publish(new AllGuildInvitesReceivedMessage(this));
    }

    private static List<string> Incomplete<T>(List<T> invites, Func<T, bool> isIncomplete, Func<T, VOGuildInviteBase> data) =>
        [.. invites.Where(isIncomplete).Select(invite => $"{data(invite).Id}")];

    /// <summary>Those that are gone go, and new ones follow the others. What is known of one stays as it is.</summary>
    private static void Merge<T>(List<T> known, List<T>? received, Func<T, VOGuildInviteBase> data)
    {
        received ??= [];
        // Known A and B with B and C received leave B, as the object already held, followed by C.
        known.RemoveAll(old => !received.Exists(invite => data(invite).Id == data(old).Id));
        // ToList ends the search through the known invites before AddRange changes that same list.
        known.AddRange(received.Where(invite => !known.Exists(old => data(old).Id == data(invite).Id)).ToList());
    }

    /// <summary>Puts complete invites in the place of those that lacked something.</summary>
    private static void Complete<T>(List<T> known, List<T>? received, Func<T, VOGuildInviteBase> data)
    {
        // An invite no longer known is passed over, so a late answer can't bring it back. A
        // completed one moves to the end: A, B, C with B completed become A, C, B.
        foreach (var invite in received ?? [])
            if (known.RemoveAll(old => data(old).Id == data(invite).Id) > 0) known.Add(invite);
    }

    private static void LogError(WebError error) =>
        Log.Error($"[Guild] {error.Code}:{error.Message}\nData: {string.Join(", ", error.Data ?? [])}");
}
