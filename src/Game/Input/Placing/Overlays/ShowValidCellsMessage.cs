using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>These cells are green, and no others.</summary>
public sealed class ShowValidCellsMessage(object sender, IEnumerable<Cell> cells, OverlayShape shape = default)
    : ShowCellsMessage(sender, cells, shape);
