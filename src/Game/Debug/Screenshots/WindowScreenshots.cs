/*
 * Runs as a coroutine that opens one window class after another and saves a picture of each. The
 * catalogues first give the player what the windows need; then the loop walks through Steps, which
 * the base class sorts by Order, and each step ends in Shoot or, if it takes its own pictures, in
 * WaitForOwnPictures. The starter has to put the routine in Mainroutine, because End stops that
 * routine and clears the property, which is how the starter learns that the run is over.
 */
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using System.Collections;

namespace Halvorn.Fennic.Debug.Screenshots;

/// <summary>Saves a picture of every window. Each stays until it is the next one's turn.</summary>
public class WindowScreenshots(string saveFolder) : ScreenshotRun(saveFolder)
{
    protected override Type Kind => typeof(BaseWindow);

    /// <summary>
    /// Whitespace separates the names, and a name's position is the rank of its class. A name
    /// without a class has no effect, but a name listed twice makes Steps throw, because the base
    /// class turns the list into a dictionary.
    /// </summary>
    protected override string Order => """
        EnclosureGroundSelectionWindow FriendsRecruitWindow AdsOverviewWindow ShellgameWindow BuySeasonPassWindow
        SeasonPassQuizWindow SeasonPassWindow SeasonPassShopWindow NPCWindow DiscountEventWindow PremiumShopWindow
        PersonalizedOffersWindow FrontViewFrameWindow ZazLevelWindow WorldMapWindow UpgradeWindow TipWindow SystemlogWindow
        ZazStatisticsWindow InfoWindow NotificationsWindow ProfileWindow ScreenSettingsWindow SettingsWindow TaskWindow
        ExtendPremiumAccountWindow PremiumAccountLevelWindow PremiumAccountWindow PiggyBankWindow OverviewMapWindow
        NewsletterWindow NewsWindow PastContestsWindow RehabShopWindow ShopWindow GuildCreationWindow GuildSearchWindow
        GuildShopWindow GuildApplicantInvitesWindow GuildHistoryWindow GuildInvitesWindow GuildMemberWindow GuildOverviewWindow
        GuildNotificationWindow GuildEmblemWindow GuildDonationHistoryWindow GuildDonationRankingWindow
        GuildContestParticipationWindow GuildContestWindow FriendsWindow BoosterEventWindow CalendarEventWindow
        CashbackEventWindow DecoEventEndWindow DecoEventWindow EventShopWindow XpEventWindow GuildDonationEventWindow
        AddBreedingChanceEventWindow BreedingEventSpecialWindow BreedingEventWindow EnclosureWindow EmployeeExpiredWindow
        EmployeesWindow EmployeeInfoWindow CreditsWindow BreedingEnclosureSelectionWindow BreedingSlotsWindow BreedingWindow
        BoosterGameWindow BoosterWindow BonusCodeWindow BankWindow AvatarWindow WarehouseWindow ProductPartsWindow
        ProductCollectionWindow AnimalStatisticsWindow AchievementWindow
        """;

    public override IEnumerator ScreenShotTestStart()
    {
        yield return InitializeAllWindows();
        yield return Wait.Seconds(2);
        ClearScreen();
        Bus.Publish(new CloseCurrentPopupMessage(this, clearQueue: true));
        foreach (var step in Steps)
        {
            if (step.Ignored) continue;
            // A stacked window would wait for the one before it to go.
            Bus.Publish(new HideAllWindowsMessage(this));
            step.Action?.Invoke();
            if (step.Skip)
            {
                yield return WaitForOwnPictures(step);
                continue;
            }
            // A step with an action has had its chance to open the window above, so only a step
            // that merely names its class is navigated to here.
            if (step.Action is null) Bus.Publish(new Navigate(this, step.Type) { ShowAdvisor = false });
            // It would wait until somebody has finished speaking.
            ClearScreen();
            yield return Wait.Seconds(step.Seconds);
            yield return ClosePopups();
            // The step's own delay has already passed, so 0.1 replaces the default second; Shoot
            // still waits for five frames and for pictures that are loading.
            yield return Shoot(step.Type.Name, 0.1f);
            yield return Wait.Seconds(5);
        }
        End();
    }

    /// <summary>A window or a trophy may bring one that lies over it, and some take a while to go.</summary>
    private IEnumerator ClosePopups()
    {
        // Ends as soon as no popup is open, and after ten tries of a second each at the latest, so
        // one that never closes can't hold up the run.
        for (var tries = 0; tries < 10 && World.Current.FindAll<INotification>().Any(static popup => popup.IsOpen); tries++)
        {
            Bus.Publish(new CloseCurrentPopupMessage(this, clearQueue: true));
            yield return Wait.Seconds(1);
        }
    }

    protected virtual IEnumerator InitializeAllWindows() => Each(static catalogue => catalogue.InitializeWindows());
}
