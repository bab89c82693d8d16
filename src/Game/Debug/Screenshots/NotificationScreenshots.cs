/*
 * Runs through the popups one after the other: clears the screen, opens the popup with its sample
 * data, waits until it is there, takes the picture and closes it. ScreenShotTestStart is the main
 * routine. It first lets the catalogues prepare, then goes through the steps, and at last lets the
 * catalogues add their own series. Popups are opened and closed by bus messages, so the routine
 * leaves pauses between them and checks with IsOpen what is really there. SingleScreenshot and
 * AnimalScreenshotStarter are separate ways in that pass over the steps.
 */
using System.Collections;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Debug.Screenshots;

/// <summary>Saves a picture of every popup, and then the series that features add.</summary>
public class NotificationScreenshots(string saveFolder) : ScreenshotRun(saveFolder)
{
    protected override Type Kind => typeof(INotification);

    /// <summary>
    /// Plain names separated by white space, not types. Renaming a popup class doesn't change its
    /// name here, and the compiler won't notice.
    /// </summary>
    protected override string Order => """
        SellAnimalFromContextMenuNotification SellAnimalNotification FriendRecruitInfoWindow FirstPaymentItemNotification
        AnimalStatisticPopUp SeasonPassBoughtNotification BuySeasonPassCurrencyNotification BuySeasonPassShopItemNotification
        MaintenanceNotification ExtendEmployeeContractNotification SelectBreedingAnimalNotification SellItemFromParkNotification
        PaymentConfirmationNotification PaymentSelectPriceNotification ChoosePaymentRewardsNotification
        ExternalRewardReceivedNotification SpecialOffersNotification LevelUpNotification
        NewVisitorNotification VisitorInfoNotification TreasureChestWaitingPopup TipNotification
        CollectTicketOfficeBonusMoneyNotification ChangeEmailNotification ChangePasswordNotification DeleteAccountNotification
        GameSettingsNotification RewardCalendarNotification RatingNotification RefRewardNotification ChallengeNotification
        AcceptTaskNotification FailedTaskNotification RedeemTaskNotification RedeemZazLevelTaskNotification
        PremiumAccountConfirmationNotification StampCardCompleteNotification StampChooseAnimalNotification StampNotification
        BuyPremiumLevelUpNotification PremiumAccountLevelUpNotification CollectPremiumDailyBonusNotification
        PiggyBankPaymentReceivedNotification PhotoShareNotification StandardNotification StandardBackendNotification
        NewsNotification MinigameFinishedNotification LoginRewardNotification BuyStampProductNotification BuyItemNotification
        GuildGlobalRankingNotification ChangeGuildMemberRoleNotification GuildLevelUpNotification GuildMemberLevelUpNotification
        GuildApplicationNotification GuildInfoNotification GuildDonateNotification SelectGuildDonateActionNotification
        GuildContestDonationNotification GuildContestGlobalRankingNotification GuildContestGuildRankingNotification
        GuildContestParticipationInfoNotification GuildContestRewardsInfoNotification GuildContestRewardsNotification
        ChooseFriendGiftNotification FriendGiftsReceivedNotification ChangeUserNameNotification FriendInviteNotification
        FriendLevelUpNotification BoostedAnimalsListNotification BoostedVariantsListNotification ErrorNotification
        InvalidGameVersionNotification BuyEmployeeSlotsNotification ChooseContractNotification ChooseEmployeeNotification
        FireEmployeeNotification BuyFuelNotification InstantCleanAllDebrisNotification AccelerateEntityConstructionNotification
        BreedingImpossibleReasonNotification AnimalBornNotification BreedingBonusInfoNotification
        BreedingChanceDescriptionNotification BoostedItemsNotification MillCraftableNotification SellProductNotification
        ConvertibleDetailNotification ConvertManyNotification AnimalGrownNotification AnimalHealedNotification
        AchievementUnlockedNotification DeveloperLoginNotification InputNotification PortalLoginNotification
        CrossPromotionNotification
        """;

    public override IEnumerator ScreenShotTestStart()
    {
        // The preparation of the catalogues is waited for, so that the steps find their data
        // ready.
        yield return InitializeAllNotifications();
        yield return Wait.Seconds(5);
        // Each message is meant for the current popup only, so it is sent twice in case another
        // lies beneath.
        ClosePopup();
        ClosePopup();
        yield return Wait.Seconds(2);
        ClearScreen();
        yield return Wait.Seconds(5);
        foreach (var step in Steps)
        {
            // Ignored steps are logged too, so the log shows why a picture is missing. They cost
            // no pause.
            Log.Warning(step.Ignored ? $"{step.Type.Name} Ignored!" : step.Type.Name);
            if (step.Ignored) continue;
            // One may have come by itself since the last picture.
            Bus.Publish(new HideAllWindowsMessage(this));
            step.Action?.Invoke();
            // Such a step takes its pictures itself. The run only waits for it, and neither shoots
            // nor closes anything of its own.
            if (step.Skip)
            {
                yield return WaitForOwnPictures(step);
                continue;
            }
            if (step.Action is null) Bus.Show(new ShowTextMessage(this, "This popup has no sample data yet.", "Test", Icons.ATTENTION));
            // It would wait until somebody has finished speaking.
            ClearScreen();
            // Others that have come by themselves go first.
            for (var others = 0; others < 3 && !IsOpen(step.Type); others++)
            {
                // The popup gets a second to open before anything is closed. There are at most
                // three rounds, and fewer if it is open sooner. After that the picture is taken in
                // any case, so one popup that doesn't come can't hold up the whole run.
                yield return Wait.Seconds(1);
                // Looked at again after the pause, because the popup may have opened meanwhile and
                // would otherwise be closed itself.
                if (!IsOpen(step.Type)) ClosePopup();
            }
            yield return Shoot(step.Type.Name, step.Seconds);
            yield return Wait.Seconds(1);
            // Closed only after the picture, and the pause that follows lets it go before the next
            // step.
            ClosePopup();
            yield return Wait.Seconds(2);
        }
        // Comes last, when the single popups are done, and End follows only once each catalogue
        // has finished its series.
        yield return Each(static catalogue => catalogue.Sweep());
        End();
    }

    /// <summary>One picture of whatever is shown in five seconds.</summary>
    public IEnumerator SingleScreenshot()
    {
        yield return Shoot("_SingleScreenshot", 5);
        End();
    }

    /// <summary>Starts a series of its own, with each animal of the park on screen.</summary>
    public Routine AnimalScreenshotStarter() => Start(Catalogues.OfType<AnimalScreenshots>().Single().ScreenShotAllAnimalsAllStates());

    /// <summary>
    /// Virtual, so a derived run can prepare in another way or not at all.
    /// </summary>
    protected virtual IEnumerator InitializeAllNotifications() => Each(static catalogue => catalogue.InitializeNotifications());

    /// <summary>
    /// The type must be exactly the same, so a popup derived from the one sought doesn't count. One
    /// that exists but isn't open doesn't count either.
    /// </summary>
    private static bool IsOpen(Type popup) => World.Current.FindAll<INotification>().Any(one => one.IsOpen && one.GetType() == popup);

    /// <summary>
    /// The message names no popup, so it is for whichever is current, also one that came by itself.
    /// </summary>
    private void ClosePopup() => Bus.Publish(new CloseCurrentPopupMessage(this));
}
