namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>Where a player moves something that stands in the park: the keys that all such commands share.</summary>
internal sealed record Move(string InstanceId, int CellX, int CellY, [Range(-Move.WidestTurn, Move.WidestTurn)] double Rotation)
{
    /// <summary>In degrees, either way. A thing that is turned on and on may have gone round many times.</summary>
    public const int WidestTurn = 100_000;
}
