/*
 * Holds the contests, rankings and pending prizes of the player's guild between the server and the
 * windows. A request for contests or a ranking is answered on the bus from what is known while
 * that is still good; otherwise GuildService is asked, and its OnComplete handler stores the
 * answer and publishes the same kind of message, so a window needs one listener for both ways.
 * Guild news starts further requests when its update times are newer. Initialize has to come
 * before the first request, because it attaches those handlers; DeInitialize detaches them and
 * drops the contest lists.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.SystemLog.Shared;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.History;
using Halvorn.Fennic.Social.Guilds.Rankings;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <inheritdoc cref="IGuildContestManager"/>
public sealed class GuildContestManager : IGuildContestManager, IEntryDataProvider
{
    /// <summary>
    /// Each update time has a key of its own, so news of one kind can't hide news of another.
    /// </summary>
    public const string PP_LAST_SPECIFIC_UPDATE = "contests_last_specific_update", PP_LAST_ALL_UPDATE = "contests_last_all_update",
        PP_LAST_REWARDS_UPDATE = "contests_last_rewards_update";

    /// <summary>New contests begin a little after the last ones have ended.</summary>
    private const int secondsUntilNewContest = 300;

    private const int PastContestsLast = 300;

    private readonly GuildService service;
    private readonly IMessageBus bus;
    private readonly IGuildManager guilds;
    private readonly IPushNotificationsManager notes;
    private readonly IProductManager products;

    /// <summary>What is known of each contest's ranking, by its id.</summary>
    private readonly Dictionary<string, GuildScoreResponse> globalRankings = [];

    private readonly LastUpdate specificUpdate = new(PP_LAST_SPECIFIC_UPDATE), allUpdate = new(PP_LAST_ALL_UPDATE),
        rewardsUpdate = new(PP_LAST_REWARDS_UPDATE);

    private IReadOnlyList<VOGuildContestTemplate> templates = [];
    /// <summary>
    /// Null means that the list has to be asked for, while an empty list is a known answer: there
    /// are none. Setting one to null is how the code forces the next request to the server.
    /// </summary>
    private List<IGuildContest>? activeContests, allContests, pastContests;

    /// <summary>The news of the prizes that are being fetched.</summary>
    private EpochTime? rewardsNews;

    public GuildContestManager(
        GuildService service, IMessageBus bus, IGuildManager guilds, IGuildHistory? history, IPushNotificationsManager notes,
        IProductManager products)
    {
        (this.service, this.bus, this.guilds, this.notes, this.products) = (service, bus, guilds, notes, products);
        history?.RegisterEntryDataProvider(this);
        // There are others for each range of levels.
        bus.Subscribe<LevelUp>(_ => allContests = null);
    }

    public EpochTime? LastRewardsUpdate => rewardsUpdate.Time;
    public EpochTime? LastCurrentContestUpdate => specificUpdate.Time;
    /// <summary>
    /// Set by OnPastContests to a time ahead of the answer's arrival, so it marks how long
    /// pastContests may be shown again, and GetPastContests tests it with isPast.
    /// </summary>
    public EpochTime? LastPastContestUpdate { get; private set; }
    public IReadOnlyList<IGuildContest>? ActiveGuildContests => activeContests;
    /// <summary>
    /// Comes from the guild news and not from activeContests, so it can be true before any list has
    /// been fetched.
    /// </summary>
    public bool HasActiveContests { get; private set; }

    public string Category => "contest";
    public string[] SubTypes => ["donation", "reward"];

    private string GuildId => $"{guilds.Guild?.Id}";

    /// <summary>
    /// Each handler attached here needs its counterpart in DeInitialize. A second call without that
    /// would attach them twice, and each answer would then be handled twice.
    /// </summary>
    public void Initialize(GetGuildTemplatesResponse response)
    {
        templates = response.ContestTemplates;
        service.getCurrentContests.OnComplete += OnCurrentContests;
        service.getAllActiveContests.OnComplete += OnAllContests;
        service.getAllPastContests.OnComplete += OnPastContests;
        service.participateInContest.OnComplete += OnParticipation;
        service.getGlobalRankingForContest.OnComplete += OnRanking;
        service.getRankingPageForUsersGuild.OnComplete += OnRanking;
        service.getPendingContestRewards.OnComplete += OnRewards;
    }

    /// <summary>
    /// The reminders are cancelled by the ids in activeContests, so this has to happen before the
    /// lists are set to null.
    /// </summary>
    public void DeInitialize()
    {
        service.getCurrentContests.OnComplete -= OnCurrentContests;
        service.getAllActiveContests.OnComplete -= OnAllContests;
        service.getAllPastContests.OnComplete -= OnPastContests;
        service.participateInContest.OnComplete -= OnParticipation;
        service.getGlobalRankingForContest.OnComplete -= OnRanking;
        service.getRankingPageForUsersGuild.OnComplete -= OnRanking;
        service.getPendingContestRewards.OnComplete -= OnRewards;
        // Who is no longer in the guild is not reminded of its contests.
        foreach (var contest in activeContests ?? []) notes.CancelNotification(PushNotificationType.GuildContest, contest.Id);
        // This is the reminder of the next contest, which PlanNotes announces under an id made
        // with new() instead of a contest's own.
        notes.CancelNotification(PushNotificationType.GuildContest, new());
        (activeContests, allContests, pastContests, HasActiveContests) = (null, null, null, false);
    }

    /// <summary>
    /// The times of the two contest lists are advanced as soon as their requests go out. The time
    /// of the prizes is merely compared here and waits in rewardsNews until OnRewards has redeemed
    /// them.
    /// </summary>
    public void OnGuildNewsReceived(GetGuildNewsResponse news)
    {
        if (specificUpdate.Advance(news.LastGuildContestUpdate)) service.GetCurrentContests(GuildId);
        if (allUpdate.Advance(news.LastAllContestUpdate)) service.GetAllActiveContests();
        if (rewardsUpdate.IsNews(news.LastContestRewardsUpdate))
        {
            rewardsNews = news.LastContestRewardsUpdate;
            service.GetPendingContestRewards();
        }
        HasActiveContests = news.HasActiveContests;
    }

    public IReadOnlyList<VOGuildContestTemplate> GetTemplates() => templates;

    public void ShowWindow() => guilds.ShowWindow<GuildContestWindow>();

    public void ShowOverviewWindow() => guilds.ShowWindow<GuildContestParticipationWindow>();

    public void ParticipateInContest(string contestId) => service.ParticipateInContest(contestId);

    /// <summary>
    /// With force, the server is asked whatever is known, and all rankings are forgotten. Without
    /// it, a list whose contests all still run is published again, even an empty one.
    /// </summary>
    public void RefreshCurrentContest(bool force)
    {
        // What the player has just done counts there too.
        if (force) globalRankings.Clear();
        if (!force && AllRun(activeContests)) bus.Publish(new GuildContestReceivedMessage(this, activeContests!));
        else service.GetCurrentContests(GuildId);
    }

    public void RefreshAllActiveContests()
    {
        if (AllRun(allContests)) bus.Publish(new GuildContestForParticipationReceivedMessage(this, allContests!));
        else service.GetAllActiveContests();
    }

    public void GetPastContests()
    {
        if (pastContests is not null && LastPastContestUpdate?.isPast() == false)
            bus.Publish(new GuildPastContestsReceivedMessage(this, pastContests));
        else service.GetAllPastContests();
    }

    public void GetGlobalRankingForContest(string contestId, int startRank, int numOfEntriesToFetch)
    {
        // A known ranking may have been merged from several pages, and all of it is published, so
        // a listener can get more lines than it asked for.
        if (KnownRanking(contestId) is { } known
            && RankedLines.Holds(known.Rankings.Select(static score => score.Rank), startRank, numOfEntriesToFetch)) Publish(known);
        else service.GetGlobalRankingForContest(contestId, startRank, numOfEntriesToFetch);
    }

    public void FetchRankingPageForUserGuild(string contestId, int numOfEntriesToFetch)
    {
        // It is enough that the guild's own line is known; numOfEntriesToFetch matters just for
        // the request to the server.
        if (KnownRanking(contestId) is { } known && known.Rankings.Exists(score => score.GuildId == guilds.Guild?.Id)) Publish(known);
        else service.GetRankingPageForUsersGuild(contestId, numOfEntriesToFetch);
    }

    /// <summary>In place of ids, the history shows names.</summary>
    public Dictionary<string, string> PreprocessEntryData(string type, Dictionary<string, string> tokens)
    {
        if (tokens.TryGetValue("currency", out var currency)) tokens["currency"] = Loca.Get($"currency_{currency}");
        // The tokens are changed in place. A product without a template keeps its id, so the entry
        // still has something to show.
        if (tokens.TryGetValue("product_id", out var product))
            tokens["product_id"] = products.FindTemplate(product)?.Translation ?? product;
        return tokens;
    }

    /// <summary>
    /// True for an empty list, false for null. One contest that has ended, or has no end, makes it
    /// false for the whole list, so with one running and one ended the server is asked for both
    /// again.
    /// </summary>
    private static bool AllRun(List<IGuildContest>? contests) =>
        contests?.TrueForAll(static contest => contest.EndData?.isPast() == false) == true;

    private void OnCurrentContests(List<IGuildContest> contests)
    {
        activeContests = contests;
        bus.Publish(new GuildContestReceivedMessage(this, contests));
        PlanNotes(contests);
    }

    private void OnAllContests(List<IGuildContest> contests)
    {
        allContests = contests;
        bus.Publish(new GuildContestForParticipationReceivedMessage(this, contests));
    }

    private void OnPastContests(List<IGuildContest> contests)
    {
        (pastContests, LastPastContestUpdate) = (contests, EpochTime.FromDelta(PastContestsLast));
        bus.Publish(new GuildPastContestsReceivedMessage(this, contests));
    }

    private void OnParticipation(string answer)
    {
        if (answer == GuildAnswer.Success)
        {
            bus.Show(new ShowTextMessage(
                this, Loca.Get("guild_contest_participate_success_text"), Loca.Get("guild_contest_participate_success_title"),
                Icons.SUCCESS, onClose: _ => guilds.ShowWindow<GuildContestWindow>(animate: true)));
            // They tell how many guilds take part.
            allContests = null;
            // Without force, the empty list from before the sign-up would pass AllRun and be
            // published again, and the new contest would not show.
            RefreshCurrentContest(force: true);
        }
        else
            bus.Show(new ShowTextMessage(
                this, Loca.Get($"guild_contest_participate_failed_text_{answer}"), Loca.Get("guild_contest_participate_failed_title"),
                Icons.ATTENTION));
    }

    /// <returns>None if there is none, or it has to be asked for anew.</returns>
    private GuildScoreResponse? KnownRanking(string contestId) =>
        globalRankings.GetValueOrDefault(contestId) is { ValidUntil: { } end } known && !end.isPast() ? known : null;

    /// <summary>
    /// Merges the page into the ranking if that is still valid, or else puts the page in its place.
    /// With A, B and C known on ranks 1 to 3, a page with C on rank 2 removes B by its rank and C
    /// by its guild, which leaves A on 1 and C on 2. A merged ranking keeps its old ValidUntil, so
    /// further pages don't make the older lines last longer.
    /// </summary>
    private void OnRanking(GuildScoreResponse page)
    {
        // Whoever was thrown out gets no ranking, and hears of it now.
        if (page.Rankings.Count == 0) service.GetGuild();
        if (KnownRanking(page.ContestId) is { } known)
        {
            // A guild that has moved is not to stand there twice.
            known.Rankings.RemoveAll(score => page.Rankings.Exists(fresh => fresh.Rank == score.Rank || fresh.GuildId == score.GuildId));
            known.Rankings.AddRange(page.Rankings);
            page = known;
        }
        // New lines were added at the end, so they have to be put in order before anybody shows
        // them.
        page.Rankings = [.. page.Rankings.OrderBy(static score => score.Rank)];
        globalRankings[page.ContestId] = page;
        Publish(page);
    }

    private void Publish(GuildScoreResponse ranking) =>
        bus.Publish(new GuildContestRankingReceivedMessage(this, ranking.ContestId, ranking.Rankings, ranking.ValidUntil));

    /// <summary>Only now the news of them count as read: if the game ends before, they are asked for again.</summary>
    private void OnRewards(List<VOGuildContestReward> rewards)
    {
        foreach (var reward in rewards) new RedeemContestRewardCommand(reward).Execute();
        if (rewards.Count > 0) service.GetGuild();
        rewardsUpdate.Advance(rewardsNews);
    }

    /// <summary>
    /// Goes from the latest end to the earliest, so the reminder of a new contest, which has the
    /// same kind of id for each contest, is announced last for the one that ends first. With ends
    /// at 2000 and 1000 it is announced for 2300, then for 1300.
    /// </summary>
    private void PlanNotes(IEnumerable<IGuildContest> contests)
    {
        foreach (var contest in contests.OrderByDescending(static contest => contest.EndData?.DateTime))
        {
            if (contest.EndData is not { } end) continue;
            // The reminder of the end names the product, so it needs an AnimalContest; the one
            // below is announced for any contest with an end.
            if (contest is AnimalContest { Product.Translation: var animal })
                notes.Announce(
                    "push_notification_guild_contest_finished", PushNotificationType.GuildContest, contest.Id, end, "animal", animal);
            notes.Announce(
                "push_notification_new_guild_contest", PushNotificationType.GuildContest, new(),
                new EpochTime(end.ToLong() + secondsUntilNewContest));
        }
    }
}
