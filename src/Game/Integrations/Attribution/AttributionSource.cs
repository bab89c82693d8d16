namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>What has brought a player to the game.</summary>
/// <param name="Campaign">Null for whoever has found it by himself.</param>
public sealed record AttributionSource(string? Campaign);
