using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Rendering.Terrain;

/// <summary>A sort of land, such as grass or a pond.</summary>
public interface ITerrainTemplate
{
    MongoId Id { get; }

    /// <summary>What it looks like.</summary>
    TerrainDefinition? TerrainDefinition { get; set; }

    /// <summary>For a block of 2 by 2 cells.</summary>
    IBasePrice? Price { get; }

    bool IsWater { get; }

    /// <summary>It rises out of the sea.</summary>
    bool Is3DTerrain { get; }
}
