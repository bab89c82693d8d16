using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Ui.Kit.Parks;

/// <summary>Shows its object only while one of certain parks is on the screen.</summary>
public sealed class ShowOnlyInParks : Component
{
    private MessageSubscriptionToken? token;

    public List<ParkType> ShowInParks { get; set; } = [];

    /// <summary>It goes on listening while its object is hidden, or it would never come back.</summary>
    protected override void OnStart() =>
        token = ServiceLocator.GetService<IMessageBus>().Subscribe<ParkSwitchedMessage>(message =>
            Object.ActiveSelf = ShowInParks.Contains(message.New.ParkManager.ParkTemplate.Type));

    protected override void OnDestroy() => token?.Dispose();
}
