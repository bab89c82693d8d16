using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>Shows its object only while a feature is open.</summary>
public class UnlockableGameObject : Component
{
    private MessageSubscriptionToken[]? subscriptions;

    public event Action? OnLockedStateChanged;

    public UnlockableFeature Feature { get; set; }

    /// <summary>Where it stays locked whatever the player has earned, as <see cref="Machine.Platform"/> names them.</summary>
    public List<string> ExcludedPlatforms { get; set; } = [];

    /// <summary>It counts as open until the player's record says otherwise.</summary>
    public bool Unlocked { get; private set; } = true;

    /// <summary>Begins to follow the feature, even if its object has never been in sight.</summary>
    public void Follow()
    {
        if (subscriptions is not null) return;
        var (bus, unlocks) = (ServiceLocator.GetService<IMessageBus>(), ServiceLocator.GetService<IUnlockManager>());
        if (unlocks.IsInitialized) Unlocked = unlocks.IsFeatureUnlocked(Feature);
        subscriptions =
        [
            bus.Subscribe<UnlockedObjectsReceivedMessage>(_ => SetUnlocked(unlocks.IsFeatureUnlocked(Feature), initial: true)),
            // Somebody may have locked it again at once.
            bus.Subscribe<UnlockedObjectMessage>(
                message => Change(message.UnlockedObjectId, unlocks.IsFeatureUnlocked(message.UnlockedObjectId))),
            bus.Subscribe<LockedFeatureMessage>(message => Change(message.LockedFeatureId, false)),
        ];
    }

    /// <summary>Ends what <see cref="Follow"/> has begun. An object that was never in sight isn't told of its own end.</summary>
    public virtual void StopFollowing()
    {
        foreach (var subscription in subscriptions ?? []) subscription.Dispose();
        subscriptions = null;
    }

    /// <param name="unlocked">The feature is open.</param>
    /// <param name="initial">It was found so, and has not changed before the player's eyes.</param>
    protected virtual void OnUnlockedSet(bool unlocked, bool initial) => Object.ActiveSelf = unlocked;

    protected override void OnCreate() => Follow();

    protected override void OnEnable() => SetUnlocked(Unlocked, initial: true);

    protected override void OnDestroy() => StopFollowing();

    private void Change(UnlockableFeature feature, bool unlocked)
    {
        if (feature == Feature && unlocked != Unlocked) SetUnlocked(unlocked, initial: false);
    }

    private void SetUnlocked(bool unlocked, bool initial)
    {
        Unlocked = unlocked && !ExcludedPlatforms.Contains(World.System<Machine>().Platform, StringComparer.OrdinalIgnoreCase);
        OnUnlockedSet(Unlocked, initial);
        OnLockedStateChanged?.Invoke();
    }
}
