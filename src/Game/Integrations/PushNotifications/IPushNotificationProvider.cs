namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>A module that plans notes about its entity.</summary>
public interface IPushNotificationProvider
{
    /// <summary>The entity leaves the park.</summary>
    void CancelNotifications();
}
