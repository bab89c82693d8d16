/*
 * Lists the guild's current contests, or a text if there are none. Init shows the waiting sign and
 * asks the contest manager, and each message with the contests fills the list again, so a later
 * change shows without reopening the window.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Shows the contest that the guild is in.</summary>
public sealed class GuildContestWindow : GuildBaseWindow
{
    public SwipeListConfig ContestList = null!;
    public SceneObject WaitingForServer = null!, EmptyText = null!;

    private IGuildContestManager Contests => Services.GetService<IGuildManager>().GetContestManager();

    [Operation]
    public void ShowOverview() => Contests.ShowOverviewWindow();

    protected override void Init()
    {
        base.Init();
        // Listening has to start before the request below, which may be answered from known
        // contests.
        ListenTo<GuildContestReceivedMessage>(message => Show(message.Contests));
        (EmptyText.ActiveSelf, WaitingForServer.ActiveSelf) = (false, true);
        Contests.RefreshCurrentContest(force: false);
    }

    private void Show(List<IGuildContest> contests)
    {
        (EmptyText.ActiveSelf, WaitingForServer.ActiveSelf) = (contests.Count == 0, false);
        ContestList.Show(contests, static (GuildContestViewModel card, IGuildContest contest) => card.Contest = contest, keepPage: true);
    }
}
