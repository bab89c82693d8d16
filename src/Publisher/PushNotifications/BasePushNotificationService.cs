using Halvorn.Engine.Scene;

namespace Marvet.PushNotifications;

/// <summary>What all services for notes have in common, whatever notes they have.</summary>
public abstract class BasePushNotificationService : Component
{
    /// <summary>The universal time by the clock of the service that is registered.</summary>
    public static Func<DateTime> CurrentTime { get; protected set; } = static () => World.Current.Clock.UtcNow;
}
