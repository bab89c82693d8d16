using Halvorn.Core.Messages;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>The server has said what was in a treasure chest.</summary>
public sealed class TreasureChestOpenedMessage(OpenTreasureChestCommand command, IAction action, bool success) : MessageBase(command)
{
    public OpenTreasureChestCommand Command => command;
    public IAction Action => action;
    public bool Success => success;
}
