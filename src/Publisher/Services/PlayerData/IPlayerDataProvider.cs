namespace Marvet.Services.PlayerData;

/// <summary>A service of the game that knows a fact about the player.</summary>
public interface IPlayerDataProvider<out T> where T : IPlayerData
{
    T Value { get; }
}
