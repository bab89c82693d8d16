using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Buildings;

namespace Halvorn.Fennic.Features.Npcs.Lounge;

/// <summary>For the guest house. Whoever waits in it, from whichever park, goes into the warehouse along with it.</summary>
public sealed class NPCBuildingDataProvider(GameEntity owner, VOBuildingTemplate template, VOBuilding data)
    : BuildingDataProvider(owner, template, data)
{
    public override void CommitEntityRemoval(bool duplicateRemoval)
    {
        if (IsMine && !duplicateRemoval)
        {
            var guests = ServiceLocator.GetService<INPCManager>().NPCDataProviders.Where(static guest => guest.Data.InLounge).ToList();
            foreach (var guest in guests) guest.CommitEntityRemoval(false);
        }
        base.CommitEntityRemoval(duplicateRemoval);
    }
}
