using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>These cells are pale, and no others: nothing is wrong with them, but with their neighbours.</summary>
public sealed class ShowNeutralCellsMessage(object sender, IEnumerable<Cell> cells, OverlayShape shape = default)
    : ShowCellsMessage(sender, cells, shape);
