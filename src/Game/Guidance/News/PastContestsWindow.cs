/*
 * Asks the contest manager for past contests and lists them once its message arrives. Until then
 * WaitingForServer is shown; afterwards either rows or EmptyText.
 */
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Guidance.News.Scripts;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.News;

/// <summary>Lists the contests between guilds that are over.</summary>
public sealed class PastContestsWindow : BaseWindow
{
    private IGuildContestManager contests = null!;

    public ListConfig DisplayList = null!;
    public SceneObject EmptyText = null!, WaitingForServer = null!;

    protected override void registerServices()
    {
        base.registerServices();
        contests = Services.GetService<IGuildManager>().GetContestManager();
    }

    protected override void Init()
    {
        base.Init();
        (WaitingForServer.ActiveSelf, EmptyText.ActiveSelf) = (true, false);
        // Comes after the two flags are set: an answer during the request would switch them, and
        // setting them later would bring the waiting sign back.
        CheckForNews();
    }

    private void CheckForNews()
    {
        // Listens before it asks, so that an answer published during the call isn't missed.
        ListenTo<GuildPastContestsReceivedMessage>(OnPastContestsReceived);
        contests.GetPastContests();
    }

    private void OnPastContestsReceived(GuildPastContestsReceivedMessage message)
    {
        DisplayList.Show(message.PastContests, static (PastContestItem row, IGuildContest contest) => row.SetData(contest));
        (WaitingForServer.ActiveSelf, EmptyText.ActiveSelf) = (false, message.PastContests.Count == 0);
    }
}
