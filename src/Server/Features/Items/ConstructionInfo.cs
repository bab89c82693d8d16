namespace Halvorn.Fennic.Server.Features.Items;

/// <summary>What stands in the park when the product is placed.</summary>
internal sealed record ConstructionInfo(
    string ObjectId, string ConstructionType, int PlacementXp, string? VariantId = null, bool GroundPlaceable = true,
    bool WaterPlaceable = false);
