namespace Marvet.Services.PlayerData;

/// <summary>How far the player has come.</summary>
public readonly record struct PlayerLevel(int Value) : IPlayerData;
