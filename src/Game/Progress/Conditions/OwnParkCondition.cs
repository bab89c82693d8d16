using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Counts in the player's own park, whichever is on the screen, and anew each time that one is loaded.</summary>
public abstract class OwnParkCondition : VOTaskCondition
{
    protected IInstanceManager InstanceManager { get; private set; } = null!;

    /// <summary>None before the first park.</summary>
    protected IEntityManager? OwnEntities => InstanceManager.Own?.EntityManager;

    protected override void Init()
    {
        InstanceManager = ServiceLocator.GetService<IInstanceManager>();
        ListenTo<ParkMessage>(message =>
        {
            if (InstanceManager.Own?.ParkManager.ParkData is { } own && own.Id == message.Park.Id) RefreshProgress();
        });
    }
}
