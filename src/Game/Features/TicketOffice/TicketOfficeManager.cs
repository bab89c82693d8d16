using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Features.TicketOffice;

/// <inheritdoc cref="ITicketOfficeManager"/>
public sealed class TicketOfficeManager(IMessageBus messageBus, IInstanceManager instances)
    : InitializableService(messageBus), ITicketOfficeManager
{
    private BuildingDataProvider? office;

    public float CurrentIncreasePerVisitor { get; private set; }
    public GameEntity? TicketOffice => office?.Owner;

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<ParkMessage>(_ => FindOffice()));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => (office, CurrentIncreasePerVisitor) = (null, 0);

    private void FindOffice()
    {
        if (office is not null && !instances.IsOwn) return;
        office = instances.Own.EntityManager.GetEntities().Select(static entity => entity.GetModule<BuildingDataProvider>())
            .FirstOrDefault(static building => building?.BuildingType == BuildingType.TICKET_OFFICE);
    }
}
