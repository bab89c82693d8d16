using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Ui.Kit.Parks;

/// <summary>Its object is hidden while the player is in somebody else's park, where it is of no use.</summary>
public sealed class HideOnVisits : Component
{
    private MessageSubscriptionToken[] tokens = [];

    /// <summary>It goes on listening while its object is hidden, or it would never come back.</summary>
    protected override void OnStart()
    {
        var bus = ServiceLocator.GetService<IMessageBus>();
        tokens =
        [
            bus.Subscribe<ParkSwitchedMessage>(message => Object.ActiveSelf = message.IsOwn),
            bus.Subscribe<DeInitializeApplicationMessage>(_ => Object.ActiveSelf = true),
        ];
    }

    protected override void OnDestroy()
    {
        foreach (var token in tokens) token.Dispose();
    }
}
