using Halvorn.Core.Cells;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Rendering.Terrain;

/// <summary>Knows which sort of land each cell of the park on the screen is.</summary>
public interface ITerrainManager
{
    /// <summary>What the park consists of wherever nothing else is painted.</summary>
    ITerrainTemplate GetBaseTerrain();

    /// <summary>A cell beyond the map is like the nearest one.</summary>
    ITerrainTemplate GetTerrainAt(int x, int y);

    void SetTerrainAt(int x, int y, ITerrainTemplate terrain);

    void SetTerrain(CellSet cells, ITerrainTemplate terrain);

    ITerrainTemplate? GetTemplate(string id);

    /// <summary>Another park is on the screen.</summary>
    void SetPark(IPark park, IParkTemplate template);

    /// <summary>What is painted, as it is stored: the cells of each terrain but the base.</summary>
    Dictionary<string, byte[]> GetSerializedTerrainData();

    IReadOnlyList<VOTerrainTemplate> GetTemplates();

    bool IsCellWater(int x, int y);

    /// <summary>Whether any of them rises out of the sea.</summary>
    bool AreCells3DTerrain(CellSet cells);

    /// <summary>How many terrains besides the base there were when the park was loaded or stored last.</summary>
    int TerrainCount { get; }
}
