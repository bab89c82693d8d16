/*
 * Holds the login reward templates and the id of the reward that waits for the player, and joins
 * the two when a park has loaded. User data sets the id, the park message triggers the offer, and
 * closing the popup executes the command that collects the reward. Templates and user data must
 * both be there by then, or that park load offers nothing. Reminders run apart from this, whenever
 * push notifications are asked for.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.LoginRewards;

/// <inheritdoc cref="ILoginRewardManager"/>
public sealed class LoginRewardManager(
    IMessageBus messageBus, IInstanceManager instances, IPushNotificationsManager notes, IUserManager users)
    : InitializableService(messageBus), ILoginRewardManager, ITemplateRequester
{
    private IReadOnlyList<VOLoginRewardTemplate> templates = [];
    private string? pending;

    public ITemplateRequest GetRequest() => new TemplateRequest<GetLoginRewardTemplatesResponse>(
        (received, _) => templates = received.Rewards, "user", "getLoginRewardTemplates");

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message => pending = message.UserData.LoginReward?.Pending));
        AddSubscribtionForCleanup(Bus.Subscribe<CompleteParkHandledMessage>(_ => Offer()));
        AddSubscribtionForCleanup(Bus.Subscribe<SendPushNotificationMessage>(_ => Remind()));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => pending = null;

    private void Offer()
    {
        // In a park that isn't the player's own, or if no template has the pending id, the id is
        // kept and tried again with the next park.
        if (!instances.IsOwn || templates.FirstOrDefault(template => template.Id == pending) is not { } reward) return;
        // Cleared before the popup opens, so that another park load doesn't offer the same reward
        // twice.
        pending = null;
        Bus.Show(new ShowPopupMessage(
            this, typeof(LoginRewardNotification), [new(Loca.Get("alert_button_ok"), null)],
            new LoginRewardNotificationData { Rewards = reward.Actions, OnClose = _ => new CollectLoginRewardCommand(reward).Execute() }));
    }

    /// <summary>For a player who stays away: each reminder later than the one before.</summary>
    private void Remind()
    {
        // Whoever is still learning the game finds no present when he comes back.
        if (!users.User.TutorialFinished) return;
        // The delay also serves as the notification's id: a template with 86400 seconds gets the
        // id text "86400", so templates need different delays to be told apart.
        foreach (var words in notes.GetTemplatesById("push_notification_login_reward"))
            notes.SendNotification(new(
                Loca.Get(words.TitleKey), Loca.Get(words.TextKey), EpochTime.FromDelta(words.SecondsAfterLogout).DateTime,
                PushNotificationType.LoginReward, new MongoId($"{words.SecondsAfterLogout}")) { LargeIconName = words.Icon });
    }
}
