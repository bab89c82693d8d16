/*
 * Numbers the kinds of note. MobilePushNotificationData.IdOf adds the number to a multiple of 100,
 * so the numbers have to stay distinct and below 100.
 */
namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>What a note is about.</summary>
public enum PushNotificationType
{
    ConstructionFinished = 0,
    BreedingFinished = 1,
    UpgradeFinished = 2,
    TaskExpired = 3,
    LoginReward = 4,
    TicketOfficeFull = 5,
    PaymentItem = 6,
    Event = 7,
    GuildContest = 8,
    EventSupplier = 9,
    BoostedItem = 10,
    PmaTime = 11,
    PmaTask = 12,
    DebugTest = 99,
}
