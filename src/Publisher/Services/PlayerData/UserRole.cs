namespace Marvet.Services.PlayerData;

/// <summary>What the player may do. The game may know more roles than these.</summary>
public readonly record struct UserRole(int Id) : IPlayerData
{
    public static readonly UserRole Live = new(0), Test = new(1), Editor = new(2);
}
