namespace Marvet.Services.PlayerData;

/// <summary>A fact about the player that the publisher's services may ask for.</summary>
public interface IPlayerData;
