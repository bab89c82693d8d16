using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Items;

/// <summary>A thing in one of the player's parks, as far as collections care.</summary>
public sealed record ProductCollectionProgress(
    [property: JsonProperty("objectId")] string ObjectId, [property: JsonProperty("variantId")] string? VariantId, int Level);
