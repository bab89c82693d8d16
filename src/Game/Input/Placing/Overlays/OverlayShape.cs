using Halvorn.Core.Cells;
using Halvorn.Core.Tiles;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>How marks lie on their cells.</summary>
/// <param name="HeightOffset">Above the ground.</param>
/// <param name="CellMargin">How far those at the rim keep from it.</param>
/// <param name="RimCells">Which ones those are.</param>
/// <param name="Chunk">Says at which of their sides the rim is.</param>
public readonly record struct OverlayShape(float HeightOffset = 0, float CellMargin = 0, CellSet? RimCells = null, TileChunk? Chunk = null);
