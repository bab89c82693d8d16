/*
 * Sends a request with no data of its own and publishes the returned list for
 * BackendNotificationManager to receive.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;

namespace Halvorn.Fennic.Ui.Popups.Backend;

/// <summary>Asks for what the player has not seen yet.</summary>
public sealed class GetNotificationsCommand : AbstractCommand, IUnasked
{
    public override string CommandName => "getNotifications";

    public override void ActionDone(ExecutionBatchResult result)
    {
        // An answer without a list publishes nothing, while an empty list is still published.
        if (result.Data?.Read<List<VOBackendNotification>>() is { } notifications)
            Bus.Publish(new NotificationsReceivedMessage(this, notifications));
    }

    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data) { }
}
