using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>These cells are red.</summary>
public sealed class ShowInvalidCellsMessage(object sender, IEnumerable<Cell> cells, bool hideOld, OverlayShape shape = default)
    : ShowCellsMessage(sender, cells, shape)
{
    /// <summary>Those that were red so far no longer are.</summary>
    public bool HideOld => hideOld;
}
