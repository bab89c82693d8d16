using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>The player has taken a tool. The feature that it belongs to starts its input mode.</summary>
public sealed class ParkToolChosenMessage(object sender, ParkTool tool) : MessageBase(sender)
{
    public ParkTool Tool => tool;
}
