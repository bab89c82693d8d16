using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Counts in the player's own park, whichever is on the screen, and anew each time that one is loaded.</summary>
public abstract class OwnParkCondition : VOTaskCondition
{
    protected static IInstanceManager InstanceManager => ServiceLocator.GetService<IInstanceManager>();

    /// <summary>None before the first park.</summary>
    protected static IEntityManager? OwnEntities => InstanceManager.Own?.EntityManager;

    public override void Recount() => RefreshProgress();

    protected override void Init() => ListenTo<ParkMessage>(message =>
    {
        if (InstanceManager.Own?.ParkManager.ParkData is { } own && own.Id == message.Park.Id) RefreshProgress();
    });
}
