using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Server.Features.Collections;

/// <summary>Products that bring a reward when all of them stand in a player's parks.</summary>
/// <param name="Available">It is open to everybody.</param>
internal sealed record Collection(
    [property: JsonPropertyName("_id")] string Id, string Category, IReadOnlyList<string> ProductIds, Entry Reward,
    IReadOnlyList<ParkType> ParkTypes, bool Available);
