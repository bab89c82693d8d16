using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Terrain;

/// <summary>What the ground of a park can be painted with.</summary>
internal sealed class TerrainTemplates(Tables tables) : IFeature
{
    [Templates("terrain")]
    public object GetTerrain() => new
    {
        Templates = tables.Read<TerrainRow>("terrain").Select(row => new Template(
            row.Id, new BalancePrice(row.PriceFuel, Currency.Fuel), row.BaseForPark, row.AvailableInPark, row.IsWater, row.IsRaised)),
    };

    /// <param name="Price">For a block of 2 by 2 cells.</param>
    private sealed record Template(
        [property: JsonPropertyName("_id")] string Id, Price Price, IReadOnlyList<string> BaseForPark,
        IReadOnlyList<string> AvailableInPark, bool IsWater, [property: JsonPropertyName("is_3D_terrain")] bool IsRaised);
}
