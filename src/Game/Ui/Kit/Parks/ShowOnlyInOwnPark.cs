using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Ui.Kit.Parks;

/// <summary>Hides its object while the player is in somebody else's park.</summary>
public sealed class ShowOnlyInOwnPark : Component
{
    private MessageSubscriptionToken? token;

    /// <summary>It goes on listening while its object is hidden, or it would never come back.</summary>
    protected override void OnStart() =>
        token = ServiceLocator.GetService<IMessageBus>().Subscribe<ParkSwitchedMessage>(message => Object.ActiveSelf = message.New.IsOwn);

    protected override void OnDestroy() => token?.Dispose();
}
