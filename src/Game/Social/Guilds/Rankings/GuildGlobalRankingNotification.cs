/*
 * Shows the ranking page by page. The pager asks the ranking manager for ranks, the manager merges
 * the answer into its ranking and publishes a message, and on that message the pager reads the
 * whole merged ranking and picks its page out of it.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Rankings;

/// <summary>The ranking of all guilds, and the way to one's own in it.</summary>
public sealed class GuildGlobalRankingNotification : AbstractNotification<INotificationData>
{
    private IGuildManager guilds = null!;
    private RankingPager<GuildRankViewModel, VOGuildRank> pages = null!;

    public SwipeListConfig ListConfig = null!;
    public SwipeListPager Pager = null!;
    public SceneObject WaitingForServer = null!, OwnRankButton = null!;

    private IGuildRankingManager Ranking => guilds.GetRankingManager();

    [Operation]
    public void ShowOwnRank()
    {
        // The player's rank isn't known here, so the server or the manager's memory finds the
        // page, and the pager then recognises the entry by the guild's id.
        if (guilds.Guild is { } own) pages.Seek(entry => entry.Id == own.Id, Ranking.GetGlobalRankingPageForUsersGuild);
    }

    protected override void registerServices()
    {
        base.registerServices();
        guilds = Services.GetService<IGuildManager>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        pages = new(
            ListConfig, Pager, WaitingForServer, static (row, entry) => row.Rank = entry, static entry => entry.Rank,
            (first, count) => Ranking.GetGlobalRankingPage(first, count));
    }

    protected override void Init()
    {
        base.Init();
        OwnRankButton.ActiveSelf = guilds.Guild is not null;
        // Has to come before the first page is opened: ranks already held are announced within the
        // very call that asks for them.
        ListenTo<GlobalGuildRankingReceivedMessage>(_ => pages.Receive(Ranking.GlobalRanking));
        pages.Open();
    }
}
