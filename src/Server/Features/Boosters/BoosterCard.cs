using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Boosters;

/// <summary>A card of an opened pack.</summary>
internal sealed record BoosterCard([property: JsonPropertyName("_id")] string Id, string ProductId)
{
    /// <summary>The player has turned it over.</summary>
    public bool Opened { get; set; }
}
