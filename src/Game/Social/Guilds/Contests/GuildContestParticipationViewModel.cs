using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Shows a contest that any guild can enter, grey if the player's guild is in another one.</summary>
public sealed class GuildContestParticipationViewModel : BaseContestViewModel
{
    private IGuildContest? activeContest;
    private bool hasPermission;

    public Text TimerText = null!, ParticipantsText = null!;
    public SceneObject ParticipateButton = null!;

    /// <param name="contest">None hides the card.</param>
    /// <param name="permission">The player may sign his guild up.</param>
    /// <param name="active">The contest that the guild is in.</param>
    public void SetData(IGuildContest? contest, bool permission, IGuildContest? active)
    {
        (hasPermission, activeContest) = (permission, active);
        ShowContest(contest);
    }

    /// <summary>Who can't sign up learns here why.</summary>
    [Operation]
    public void Participate() => Bus.Show(new ShowPopupMessage(
        this, typeof(GuildContestParticipationInfoNotification), null,
        new GuildContestParticipationInfoNotificationData
        {
            Contest = Contest!, ParticipateEnabled = hasPermission, ActiveContest = activeContest,
        }));

    protected override void ShowAnimals(AnimalContest contest)
    {
        base.ShowAnimals(contest);
        ParticipantsText.Content = $"{contest.Participants}";
        ParticipateButton.ActiveSelf = hasPermission;
        foreach (var image in Object.FindAllBelow<Image>()) image.Grey = activeContest is not null && activeContest.Id != contest.Id;
        StartTimer(1);
    }

    protected override void OnTimerTick() =>
        TimerText.Content = DateUtils.timeSpanString(Contest?.EndData?.GetRemainingSeconds() ?? 0);
}
