using Halvorn.Core.Service;
using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Ui.Popups.Backend;

/// <summary>Asks for what the player has not seen yet.</summary>
public sealed class GetNotificationsCommand : AbstractCommand
{
    public override string CommandName => "getNotifications";

    public override void ActionDone(ExecutionBatchResult result)
    {
        if (result.Data is null) return;
        var notifications = ServiceLocator.GetService<IJsonConverter>()
            .DeserializeObject<List<VOBackendNotification>>(result.Data.ToString())!;
        Bus.Publish(new NotificationsReceivedMessage(this, notifications));
    }

    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data) { }
}
