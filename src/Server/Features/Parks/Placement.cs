namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>Where a player puts something from the warehouse: the keys that all such commands share.</summary>
internal sealed record Placement(
    string PrototypeId, int CellX, int CellY, [Range(-Move.WidestTurn, Move.WidestTurn)] double Rotation, string ForcedId,
    string UserProductId, string? VariantId = null);
