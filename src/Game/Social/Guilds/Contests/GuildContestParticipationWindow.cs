/*
 * Lists the contests that are open to guilds and works out whether the player may enter one. Init
 * resets the state, starts listening and then asks the contest manager for both the open contests
 * and the guild's own. The answers may come in either order; each is stored and calls Refresh,
 * which fills the list once both are there.
 */
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Shows all contests that are on. The guild's leads sign it up for one of them.</summary>
public sealed class GuildContestParticipationWindow : GuildBaseWindow
{
    private List<IGuildContest>? participationContests;
    private IGuildContest? activeContest;
    /// <summary>
    /// Needed beside activeContest, whose null can mean that the guild is in no contest or that the
    /// answer has not come yet.
    /// </summary>
    private bool currentReceived;

    public SwipeListConfig ContestList = null!;
    public SceneObject WaitingForServer = null!, EmptyText = null!;

    protected override void Init()
    {
        base.Init();
        (participationContests, activeContest, currentReceived) = (null, null, false);
        (EmptyText.ActiveSelf, WaitingForServer.ActiveSelf, ContestList.Object.ActiveSelf) = (false, true, false);
        ListenTo<GuildContestReceivedMessage>(message =>
        {
            (activeContest, currentReceived) = (message.Contests.FirstOrDefault(), true);
            Refresh();
        });
        ListenTo<GuildContestForParticipationReceivedMessage>(message =>
        {
            participationContests = message.Contests;
            Refresh();
        });
        var contests = Services.GetService<IGuildManager>().GetContestManager();
        // The manager may answer from what it knows without asking the server, so the listeners
        // have to be in place before these calls.
        contests.RefreshAllActiveContests();
        contests.RefreshCurrentContest(force: false);
    }

    /// <summary>Both have to be known before anybody can sign up.</summary>
    private void Refresh()
    {
        if (participationContests is null || !currentReceived) return;
        (WaitingForServer.ActiveSelf, ContestList.Object.ActiveSelf) = (false, true);
        EmptyText.ActiveSelf = participationContests.Count == 0;
        // A guild can't enter a second contest, whatever the member's role. Without a known member
        // this is false.
        var mayEnter = activeContest is null && Services.GetService<IGuildManager>().UserMember?.Role.May(GuildDeed.EnterContest) == true;
        ContestList.Show(
            participationContests,
            (GuildContestParticipationViewModel card, IGuildContest contest) => card.SetData(contest, mayEnter, activeContest),
            keepPage: true);
    }
}
