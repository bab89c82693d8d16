namespace Marvet.PushNotifications;

/// <summary>For notes without ids, which can't be taken back one by one.</summary>
public class PushNotificationService : BasePushNotificationService<BasePushNotificationData>;
