/*
 * Carries the cells to mark and how their marks lie; the derived type that is listened for decides
 * the colour.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>These cells are to be marked.</summary>
public abstract class ShowCellsMessage(object sender, IEnumerable<Cell> cells, OverlayShape shape) : MessageBase(sender)
{
    public IEnumerable<Cell> Cells => cells;

    public OverlayShape Shape => shape;
}
