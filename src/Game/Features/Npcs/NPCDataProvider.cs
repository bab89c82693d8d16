using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>Ties a guest to what the server stores of him.</summary>
public class NPCDataProvider(GameEntity owner, VONPCTemplate template, NPCData data)
    : ParkObjectDataProvider<VONPCTemplate, NPCData>(owner, template, data, GameEntityTypeZaz.NPC), IPopularityGranter
{
    public int Popularity => Template.Popularity;

    public override string CreateAction => "placeNpcInPark";
    protected override string UpdateAction => "updateNpc";
    protected override string DefaultRemovalAction => "removeNpc";
}
