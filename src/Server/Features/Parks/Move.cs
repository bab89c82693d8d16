namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>Where a player moves something that stands in the park: the keys that all such commands share.</summary>
internal sealed record Move(string InstanceId, int CellX, int CellY, double Rotation);
