/*
 * Finds the service that provides a given kind of player data and reads its value at each call,
 * keeping nothing. TryGetData reports a missing provider, while GetRequiredData builds on it and
 * throws.
 */
using Marvet.Services.Core;

namespace Marvet.Services.PlayerData;

/// <summary>Asks the game for facts about the player.</summary>
public static class PlayerDataUtility
{
    /// <summary>False when nobody provides it.</summary>
    public static bool TryGetData<T>(out T value) where T : struct, IPlayerData
    {
        var known = ServiceManager.HasService<IPlayerDataProvider<T>>();
        // Without a provider the value is the struct's default, such as level 0.
        value = known ? ServiceManager.GetService<IPlayerDataProvider<T>>().Value : default;
        return known;
    }

    public static T GetRequiredData<T>() where T : struct, IPlayerData => TryGetData<T>(out var value)
        ? value
        : throw new InvalidOperationException($"Failed to find player data provider service for {typeof(T).Name}");
}
