using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Core.Tiles;

/// <summary>The border of an entity's shape and what lies inside. It is worked out anew only after the entity has changed.</summary>
public sealed class BorderModule : InstanceCounted<BorderModule>, IGameEntityModule
{
    private int spatialRevision = -1;
    private Border border = null!;

    public GameEntity Owner { get; set; } = null!;

    public CellSet InnerCells => Current.Inner;
    public CellSet RimCells => Current.Rim;
    public CellSet SpotCells => Current.Spots;

    private Border Current
    {
        get
        {
            var spatial = Owner.Spatial;
            if (spatialRevision == spatial.StateRevision) return border;
            var chunk = TileChunk.buildFromSet(spatial.OccupiedCells);
            border = new(chunk, chunk.getInnerCells(), chunk.getRimCells(), chunk.getSpotCells(includeCorners: false));
            spatialRevision = spatial.StateRevision;
            return border;
        }
    }

    /// <summary>A copy with the same tiles, from which the caller may take some out.</summary>
    public TileChunk GetChunk() => Current.Chunk.clone();

    private sealed record Border(TileChunk Chunk, CellSet Inner, CellSet Rim, CellSet Spots);
}
