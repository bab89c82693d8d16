/*
 * Fills a card for one of the guild's contests and opens the popups for donations, rankings and
 * prizes. Setting Contest shows the contest through the base class; for an AnimalContest,
 * ShowAnimals fills in the texts and starts the timer, whose ticks update the remaining time and
 * lock the donate button at the end.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Shows a contest of the player's guild, and takes what he gives to it.</summary>
public sealed class GuildContestViewModel : BaseContestViewModel
{
    public Text Description = null!, TimerText = null!;
    public Image CharacterImage = null!;
    public Button DonateButton = null!;

    /// <summary>
    /// Hides the base property to add a setter, so that a list can fill the card by a plain
    /// assignment.
    /// </summary>
    public new IGuildContest? Contest { get => base.Contest; set => ShowContest(value); }

    [Operation]
    public void Donate()
    {
        var donations = Services.GetService<IGuildManager>().GetDonationManager();
        // The donation manager's check comes first, so a blocked player is told so even if the
        // card has no contest.
        if (!donations.MayDonate()) donations.ShowDonationBlockedPopup();
        else if (Contest is { } contest)
            Bus.Show(new ShowPopupMessage(
                this, typeof(GuildContestDonationNotification), null, new GuildContestDonationNotificationData { Contest = contest }));
    }

    [Operation]
    public void ShowGlobalRanking() => ContestPopups.ShowGlobalRanking(Bus, Contest!);

    [Operation]
    public void ShowGuildRanking() => ContestPopups.ShowGuildRanking(Bus, Contest!);

    [Operation]
    public void ShowRewards() => Bus.Show(new ShowPopupMessage(
        this, typeof(GuildContestRewardsInfoNotification), null,
        new GuildContestRewardsInfoNotificationData { Contest = Contest!, TemplateId = Contest!.TemplateId }));

    protected override void ShowAnimals(AnimalContest contest)
    {
        base.ShowAnimals(contest);
        Description.Content = Loca.Get($"{contest.TemplateId}_contest_description", "product", contest.Product.Translation);
        CharacterImage.ShowIcon(contest.Provider);
        StartTimer(1);
    }

    protected override void OnTimerTick()
    {
        // No contest or no end counts as 0 seconds left, which shows the contest as over and locks
        // the button. With 1 second left it is still open.
        var left = Contest?.EndData?.GetRemainingSeconds() ?? 0;
        TimerText.Content = left < 1 ? Loca.Get("guild_contest_time_over_text")
            : Loca.Get("guild_contest_timer_text", "time", DateUtils.timeSpanString(left));
        DonateButton.Interactable = left > 0;
    }
}
