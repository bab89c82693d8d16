namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>How likely the server is to draw something of a rarity.</summary>
public sealed record VOTreasureItemRarity(float Chance, int Rarity);
