namespace Halvorn.Fennic.Server.Features.Terrain;

/// <summary>A sort of land in the table "terrain".</summary>
internal sealed record TerrainRow(
    string Id, long PriceFuel, IReadOnlyList<string> BaseForPark, IReadOnlyList<string> AvailableInPark, bool IsWater, bool IsRaised);
