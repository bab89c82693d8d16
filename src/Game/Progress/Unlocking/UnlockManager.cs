/*
 * Keeps the set of open features in memory and publishes a message when it changes. User data from
 * the server replaces the whole set; single features are added or removed in between.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <inheritdoc cref="IUnlockManager"/>
public sealed class UnlockManager : InitializableService, IUnlockManager
{
    private HashSet<UnlockableFeature> unlocked = [];

    /// <summary>
    /// Subscribed in the constructor, so user data is taken even before InitializeSelf has run.
    /// </summary>
    public UnlockManager(IMessageBus messageBus) : base(messageBus) => messageBus.Subscribe<UserDataReceivedMessage>(message =>
    {
        unlocked = [.. message.UserData.UnlockedObjects];
        Bus.Publish(new UnlockedObjectsReceivedMessage(this));
    });

    public override int PriorityNum => 2;

    public bool IsFeatureUnlocked(UnlockableFeature feature) => unlocked.Contains(feature);

    public void LockFeature(UnlockableFeature feature)
    {
        unlocked.Remove(feature);
        Bus.Publish(new LockedFeatureMessage(this, feature));
    }

    public void UnlockFeature(UnlockableFeature feature)
    {
        // Add returns false for a feature that is already open, so unlocking twice publishes one
        // message.
        if (unlocked.Add(feature)) Bus.Publish(new UnlockedObjectMessage(this, feature));
    }

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf() => unlocked.Clear();
}
