using Halvorn.Core.Cells;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Terrain;

/// <summary>Cells of the park have become another sort of land.</summary>
public sealed class TerrainChangedMessage(object sender, CellSet cells) : MessageBase(sender)
{
    public CellSet Cells { get; } = cells;

    /// <summary>The lowest coordinates among them.</summary>
    public int X { get; } = cells.Bounds.X;
    public int Y { get; } = cells.Bounds.Y;
}
