namespace Marvet.Services.PlayerData;

/// <summary>The player as the game server knows them.</summary>
public readonly record struct UserId(string? Id) : IPlayerData;
