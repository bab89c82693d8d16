using Halvorn.Core.Cells;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>Each of these cells loses a red mark.</summary>
public sealed class HideInvalidCellsMessage(object sender, IEnumerable<Cell> cells) : MessageBase(sender)
{
    public IEnumerable<Cell> Cells => cells;
}
