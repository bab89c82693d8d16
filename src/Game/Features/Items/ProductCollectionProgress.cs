namespace Halvorn.Fennic.Features.Items;

/// <summary>A thing in one of the player's parks, as far as collections care.</summary>
public sealed record ProductCollectionProgress(string ObjectId, string? VariantId, int Level);
