/*
 * Reports a notification's id to the server, and runs the callback on execution without waiting
 * for an answer.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Ui.Popups.Backend;

/// <summary>The player has seen something that the server had to tell.</summary>
public sealed class NotificationFetchedCommand(MongoId id, Dictionary<string, object?>? parameters = null, Action? callback = null)
    : AbstractCommand, IUnasked
{
    public override string CommandName => "setNotificationFetched";

    protected override void ExecuteCommand() => callback?.Invoke();

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("notification_id", id);
        // The key is added even without parameters, with null as its value.
        data.Add("param", parameters);
    }
}
