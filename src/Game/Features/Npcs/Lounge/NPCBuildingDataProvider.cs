using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Buildings;

namespace Halvorn.Fennic.Features.Npcs.Lounge;

/// <summary>For the guest house. Whoever waits in it goes into the warehouse along with it.</summary>
public sealed class NPCBuildingDataProvider(GameEntity owner, VOBuildingTemplate template, VOBuilding data)
    : BuildingDataProvider(owner, template, data)
{
    public override void CommitEntityRemoval(bool duplicateRemoval)
    {
        var guests = ServiceLocator.GetService<INPCManager>();
        if (IsMine && !duplicateRemoval)
            foreach (var guest in guests.NPCDataProviders.Where(guest => guest.Data.InLounge && guests.IsInCurrentPark(guest.Data.ParkTemplateId)).ToList())
                guest.CommitEntityRemoval(false);
        base.CommitEntityRemoval(duplicateRemoval);
    }
}
