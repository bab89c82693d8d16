namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>All kinds of treasure chests.</summary>
public sealed class GetTreasureChestTemplatesResponse
{
    public List<VOTreasureChestTemplate> Templates { get; set; } = [];
}
