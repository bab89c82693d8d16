/*
 * Keeps the opened features as a set of keys in the player's Unlocked document.
 */
namespace Halvorn.Fennic.Server.Features.Progress;

/// <summary>Opens parts of the game.</summary>
internal sealed class Unlocks : IFeature
{
    [UserRecord("unlocked_objects")]
    public IReadOnlySet<string> Open(Player player) => player.Get<Unlocked>().Features;

    /// <summary>
    /// Keys are stored in lower case; opening one twice changes nothing.
    /// </summary>
    [Action]
    public void UnlockFeature(Player player, string feature) => player.Get<Unlocked>().Features.Add(feature.ToLowerInvariant());
}
