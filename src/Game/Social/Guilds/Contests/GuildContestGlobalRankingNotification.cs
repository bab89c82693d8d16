/*
 * Shows the ranking of a contest's guilds page by page. The pager asks the contest manager for
 * places, and the answers come back over the bus to OnRankingReceived, which hands them to the
 * pager. Init listens first and then asks for the contests and the first page, so an answer can't
 * be missed. Meanwhile ShowContest sets the title and the button from the contest in Data, and
 * again when a list of contests arrives. ShowOwnRank makes the pager seek the player's guild.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Social.Guilds.Rankings;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Ranks the guilds of a contest, and leads to the player's own.</summary>
public sealed class GuildContestGlobalRankingNotification : AbstractNotification<GuildContestGlobalRankingNotificationData>
{
    private IGuildManager guilds = null!;
    private RankingPager<GuildScoreViewModel, VOGuildScore> pages = null!;

    public SwipeListConfig ListConfig = null!;
    public SwipeListPager Pager = null!;
    public SceneObject WaitingForServer = null!;
    public Button OwnRankButton = null!;
    public Text ContestName = null!, LastUpdate = null!;

    private IGuildContestManager Contests => guilds.GetContestManager();

    [Operation]
    public void ShowOwnRank()
    {
        if (guilds.Guild is { } own)
            pages.Seek(score => score.GuildId == own.Id, count => Contests.FetchRankingPageForUserGuild(Data.ContestId, count));
    }

    protected override void registerServices()
    {
        base.registerServices();
        guilds = Services.GetService<IGuildManager>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        // The lambda reads Data when a page is fetched, not here, so the pager can be made before
        // Init.
        pages = new(
            ListConfig, Pager, WaitingForServer, static (row, score) => row.Score = score, static score => score.Rank,
            (first, count) => Contests.GetGlobalRankingForContest(Data.ContestId, first, count));
    }

    protected override void Init()
    {
        base.Init();
        LastUpdate.Object.ActiveSelf = !Data.IsPastContest;
        LastUpdate.Content = "";
        // With an empty list, ShowContest falls back on the contest in Data, so the title and
        // button are right before any answer.
        ShowContest([]);
        ListenTo<GuildContestRankingReceivedMessage>(OnRankingReceived);
        // Without a guild there is no own rank to lead to, so the popup closes.
        ListenTo<GuildLeftMessage>(_ => Close());
        if (Data.IsPastContest)
        {
            ListenTo<GuildPastContestsReceivedMessage>(message => ShowContest(message.PastContests));
            Contests.GetPastContests();
        }
        else
        {
            // A running contest is looked up among the guild's own, without forcing a refresh.
            // Past ones come in another message, so each case listens to its own.
            ListenTo<GuildContestReceivedMessage>(message => ShowContest(message.Contests));
            Contests.RefreshCurrentContest(force: false);
        }
        pages.Open();
    }

    /// <summary>The list may know more of it by now than whoever has opened the popup.</summary>
    private void ShowContest(List<IGuildContest> known)
    {
        var contest = known.Find(contest => contest.Id == Data.Contest.Id) ?? Data.Contest;
        if (contest is AnimalContest { Product.Translation: var animal })
            ContestName.Content = Loca.Get("window_guild_contest_title", "product", animal);
        // For a past contest, scores of the guild's members show that it took part. For a running
        // one it must be among the active contests; while those are still null, the button stays
        // off.
        OwnRankButton.Interactable = Data.IsPastContest
            ? contest.Score.Count > 0 : Contests.ActiveGuildContests?.Any(active => active.Id == contest.Id) == true;
    }

    private void OnRankingReceived(GuildContestRankingReceivedMessage message)
    {
        // The bus brings the rankings of other contests too, and those must not get into this
        // list.
        if (message.ContestId != Data.ContestId) return;
        // An answer without a time leaves the last one standing.
        if (message.ValidUntil is { } time)
            LastUpdate.Content = Loca.Get(
                "popup_guild_contest_ranking_last_update", "time", DateUtils.LocalMessageDateString(time));
        // When Receive returns false, a message takes the place of the ranking.
        if (!pages.Receive(message.ScoreList)) TellMissing(Data);
    }

    /// <summary>The ranking comes back behind the message.</summary>
    private void TellMissing(GuildContestGlobalRankingNotificationData ranking)
    {
        // The data is passed in as a parameter, so the button's handler keeps it after this popup
        // has closed and can open the same ranking again.
        Bus.Show(new ShowTextMessage(
            this, Loca.Get("no_contest_ranking_entry_text"), Loca.Get("no_contest_ranking_entry_title"), "icon_guild_competition",
            [new(Loca.Get("alert_button_ok"), _ => Bus.Show(new ShowPopupMessage(this, GetType(), [], ranking)))]));
        Close();
    }
}
