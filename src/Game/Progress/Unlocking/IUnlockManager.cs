using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>Knows which features are open to the player. It tells the server nothing: the deed that opens one does.</summary>
public interface IUnlockManager
{
    bool IsInitialized { get; }

    bool IsFeatureUnlocked(UnlockableFeature feature);

    /// <summary>Publishes a <see cref="LockedFeatureMessage"/> in any case.</summary>
    void LockFeature(UnlockableFeature feature);

    /// <summary>Publishes an <see cref="UnlockedObjectMessage"/> if it was locked.</summary>
    void UnlockFeature(UnlockableFeature feature);
}
