using Halvorn.Core.Cells;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Terrain;

/// <summary>Cells of the park have become another sort of land.</summary>
public sealed class TerrainChangedMessage(object sender, IEnumerable<Cell> cells) : MessageBase(sender)
{
    public IEnumerable<Cell> Cells => cells;
}
