using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>A path leads from the entrance to a store or an enclosure now, or no longer.</summary>
public sealed class PathConnectionChangedCommand(IPathConnectorData connector, bool connected, GameEntity entity) : AbstractCommand, IUnasked
{
    public override string CommandName => "pathConnectionChanged";

    protected override void ExecuteCommand()
    {
        connector.ConnectedToEntrance = connected;
        Bus.Publish(new EntranceConnectionChangedMessage(this, connector, entity));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("instance_id", connector.Id);
        data.Add("connected", connector.ConnectedToEntrance);
    }
}
