namespace Marvet.Services.PlayerData;

/// <summary>The player as the publisher's payment server knows them; null until that is known.</summary>
public readonly record struct PaymentId(string? Id) : IPlayerData;
