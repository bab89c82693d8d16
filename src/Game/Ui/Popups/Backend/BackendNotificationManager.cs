/*
 * Asks the server for notifications on each simulation tick and level-up, and turns the answers
 * into popups. The command publishes a NotificationsReceivedMessage; Receive drops ids that are
 * known already, lets the handler for each type build a popup configuration, and shows the results
 * by priority. Handlers have to be registered before an answer arrives, because an id counts as
 * known even if nothing could handle it.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Levels;

namespace Halvorn.Fennic.Ui.Popups.Backend;

/// <inheritdoc cref="IBackendNotificationManager"/>
public sealed class BackendNotificationManager : InitializableService, IBackendNotificationManager
{
    private readonly HashSet<MongoId> knownIds = [];
    private readonly Dictionary<int, Func<VOBackendNotification, NotificationConfig?>> handlers = [];

    public BackendNotificationManager(IMessageBus messageBus) : base(messageBus)
    {
        messageBus.Subscribe<SimTickMessage>(_ => RefreshNotifications());
        messageBus.Subscribe<LevelUp>(_ => RefreshNotifications());
    }

    public override int PriorityNum => 7;

    /// <summary>All that the server has told in this run.</summary>
    public IReadOnlyCollection<MongoId> KnownIds => knownIds;

    /// <summary>
    /// A second handler for the same type replaces the first.
    /// </summary>
    public void AddNotificationHandler(int type, Func<VOBackendNotification, NotificationConfig?> handler) => handlers[type] = handler;

    public void RefreshNotifications() => new GetNotificationsCommand().Execute();

    public void SetNotificationFetched(MongoId id, Dictionary<string, object?>? parameters = null, Action? callback = null) =>
        new NotificationFetchedCommand(id, parameters, callback).Execute();

    /// <summary>What the server still lists is told once more.</summary>
    public void Forget() => knownIds.Clear();

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<NotificationsReceivedMessage>(Receive));
        IsInitializedSelf = true;
    }

    /// <summary>What has been dropped with this run is told again in the next one.</summary>
    protected override void DeInitializeSelf() => Forget();

    private void Receive(NotificationsReceivedMessage message)
    {
        // Add returns false for a known id, so this filter also records the new ones. ToList runs
        // every handler before the first popup is shown.
        var popups = message.Notifications.Where(notification => knownIds.Add(notification.Id))
            .Select(Handle).OfType<NotificationConfig>().ToList();
        // The sort is stable: popups of equal priority keep the order in which the server listed
        // them.
        foreach (var popup in popups.OrderByDescending(static popup => popup.Data.Priority)) Bus.Show(new ShowPopupMessage(this, popup));
    }

    /// <summary>One that can't be shown doesn't keep the others back.</summary>
    private NotificationConfig? Handle(VOBackendNotification notification)
    {
        // A type without a handler gives null, which OfType in Receive leaves out.
        try { return handlers.GetValueOrDefault(notification.Type)?.Invoke(notification); }
        catch (Exception error)
        {
            Log.Warning($"The notification {notification.Id.Value} can't be shown: {error}");
            return null;
        }
    }
}
