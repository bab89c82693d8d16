namespace Halvorn.Fennic.Rendering.Terrain;

/// <summary>All sorts of land.</summary>
public sealed class GetTerrainResponse
{
    public List<VOTerrainTemplate> Templates { get; set; } = [];
}
