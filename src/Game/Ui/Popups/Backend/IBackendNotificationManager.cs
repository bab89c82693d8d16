using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Ui.Popups.Backend;

/// <summary>Shows what the server has to tell, each thing once.</summary>
public interface IBackendNotificationManager
{
    /// <summary>Turns notifications of a type into popups. None for those that need no popup, or show one themselves later.</summary>
    void AddNotificationHandler(int type, Func<VOBackendNotification, NotificationConfig?> handler);

    void RefreshNotifications();

    /// <summary>The player has seen it, and it need not come again.</summary>
    /// <param name="callback">Called at once, before the server has heard of it.</param>
    void SetNotificationFetched(MongoId id, Dictionary<string, object?>? parameters = null, Action? callback = null);
}
