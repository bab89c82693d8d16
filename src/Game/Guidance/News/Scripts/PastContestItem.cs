using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Social.Guilds.Contests;

namespace Halvorn.Fennic.Guidance.News.Scripts;

/// <summary>Shows how a contest has ended, and leads to its rankings.</summary>
public sealed class PastContestItem : BaseContestViewModel
{
    public Text ParticipantCount = null!, MemberCount = null!, EndDate = null!;
    public SceneObject MemberScoreButton = null!;

    /// <param name="contest">None hides the row.</param>
    public void SetData(IGuildContest? contest)
    {
        // After a journey the window is a new one. If the contests are known already, its rows haven't woken up yet.
        if (Services is null) RunOnEnable(() => ShowContest(contest));
        else ShowContest(contest);
    }

    [Operation]
    public void OnButtonClicked() => ContestPopups.ShowGlobalRanking(Bus, Contest!, isPast: true);

    [Operation]
    public void OnMemberButtonClicked() => ContestPopups.ShowGuildRanking(Bus, Contest!, isPast: true);

    protected override void ShowAnimals(AnimalContest contest)
    {
        base.ShowAnimals(contest);
        ParticipantCount.Content = $"{contest.Participants}";
        EndDate.Content = contest.EndData is { } end ? DateUtils.LocalDateOnlyString(end) : "";
        MemberScoreButton.ActiveSelf = MemberCount.Object.ActiveSelf = contest.Score.Count > 0;
        MemberCount.Content = $"{contest.Score.Count}/{Services.GetService<IGuildManager>().Guild?.Members.Count()}";
    }
}
