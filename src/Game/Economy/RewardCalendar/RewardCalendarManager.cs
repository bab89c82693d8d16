/*
 * Keeps the calendar months and the player's progress, and shows the popup when a gift is waiting.
 * Months come as templates, progress comes with the user data and later with the simulation's
 * news. The popup's button leads back to CollectReward, which looks at month and progress again
 * before it runs the command. Once announced, a gift isn't announced again until the news say that
 * the calendar has advanced.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Popups.Previews;

namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <inheritdoc cref="IRewardCalendarManager"/>
public sealed class RewardCalendarManager(IMessageBus messageBus, IUserManager users, IPopupPreviewManager previews)
    : InitializableService(messageBus), IRewardCalendarManager, ITemplateRequester, IPopupPreviewHandler
{
    private IReadOnlyList<VORewardCalendarMonth> months = [];

    /// <summary>The player has been shown that there is something for him.</summary>
    private bool announced;

    public VORewardCalendarData CalendarData { get; private set; } = new();

    public ITemplateRequest GetRequest() => new TemplateRequest<GetRewardCalendarTemplatesResponse>(
        (received, _) => months = received.Months, "user", "getCalendarRewardTemplates");

    /// <summary>
    /// The end is exclusive, so where one month ends as the next starts, only the next one matches.
    /// Between months the result is null.
    /// </summary>
    public VORewardCalendarMonth? GetCurrentMonth() =>
        EpochTime.NOW() is var now ? months.FirstOrDefault(month => now >= month.StartDate && now < month.EndDate) : null;

    public void CollectReward()
    {
        if (GetCurrentMonth() is not { } month) return;
        // It may have begun while the player looked at the last one.
        if (CalendarData.MonthId != month.Id) CalendarData = new() { MonthId = month.Id, RewardCollectible = true };
        // Collected is also the index of the next gift: of 28 gifts, 27 taken leaves the last one,
        // and 28 leaves none.
        if (CalendarData.RewardCollectible && CalendarData.Collected < month.Rewards.Count)
            new CollectCalendarRewardCommand(month, CalendarData).Execute();
    }

    public void ShowPopup() => ShowPopup(PopupFlag.NotDefaultInputMode);

    /// <summary>It comes by itself, and has a place of its own.</summary>
    IEnumerable<IPopupPreview> IPopupPreviewHandler.GetPreviews() => [];

    protected override void InitializeSelf()
    {
        previews.RegisterPreviewHandler(this);
        // User data without a calendar leaves the progress as it is.
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(
            message => CalendarData = message.UserData.RewardCalendar ?? CalendarData));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(news =>
        {
            // Progress must be taken over first and the flag cleared next, as Announce decides by
            // both.
            Take(news.Simulation.CalendarData);
            if (news.Simulation.CalendarAdvanced) announced = false;
            Announce();
        }));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => announced = false;

    /// <summary>News that were on their way while the player took a gift don't know of it yet.</summary>
    private void Take(VORewardCalendarData? data)
    {
        // With 5 gifts taken here, news that tell of 4 in the same month are dropped, and those
        // with 5 or more are accepted. Another month's are accepted with any count, since counting
        // is per month.
        if (data is not null && (data.MonthId != CalendarData.MonthId || data.Collected >= CalendarData.Collected)) CalendarData = data;
    }

    /// <summary>Whoever is still learning the game has enough to look at.</summary>
    private void Announce()
    {
        // This returns before the flag is set, so later news can still bring the popup once the
        // tutorial is finished.
        if (announced || !CalendarData.RewardCollectible || !users.User.TutorialFinished) return;
        announced = true;
        ShowPopup(PopupFlag.Default);
    }

    private void ShowPopup(PopupFlag flags)
    {
        if (GetCurrentMonth() is null) return;
        // Only the redeem button collects; the handler of the other one does nothing.
        NotificationButton button = CalendarData.RewardCollectible
            ? new(Loca.Get("button_redeem"), RewardCalendarNotification.CollectReward)
            : new(Loca.Get("alert_button_ok"), RewardCalendarNotification.OnOkClicked);
        Bus.Show(new ShowPopupMessage(
            this, typeof(RewardCalendarNotification), [button], new RewardCalendarNotificationData { AdditionalFlags = flags }));
    }
}
