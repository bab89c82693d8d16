/*
 * Schedules push notifications for the end of the premium account and for its next quest.
 * PlanNotes reads both times from the account, so it has to run again after either has changed;
 * Plan turns one template and one time into a notification.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Integrations.PushNotifications;

namespace Halvorn.Fennic.Progress.PremiumAccount;

// What reaches the player while he is away.
public sealed partial class PremiumAccountManager
{
    private void PlanNotes()
    {
        Plan("push_notification_pma_time", PushNotificationType.PmaTime, account.ExpireTime);
        // Without a quest time the comparison is null == false, which doesn't hold, so neither a
        // missing time nor a past one is planned.
        if (account.NextQuestTime?.isPast() == false)
            Plan("push_notification_pma_task", PushNotificationType.PmaTask, account.NextQuestTime);
    }

    private static void Plan(string template, PushNotificationType type, EpochTime? time)
    {
        if (time is null || ServiceLocator.GetService<IPushNotificationsManager>() is not { } notes) return;
        // Only the first template found under the id counts; with none, nothing is sent.
        if (notes.GetTemplatesById(template) is not [var words, ..]) return;
        var (title, text) = (Loca.Get(words.TitleKey), Loca.Get(words.TextKey));
        notes.SendNotification(new(title, text, time.DateTime, type, null) { LargeIconName = words.Icon });
    }
}
