using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>Ties a decoration in an enclosure to what the server stores of it.</summary>
public sealed class EnclosureDecoDataProvider(GameEntity owner, VOEnclosureDecoTemplate template, VOEnclosureDeco data)
    : ParkObjectDataProvider<VOEnclosureDecoTemplate, VOEnclosureDeco>(owner, template, data, GameEntityTypeZaz.ENCLOSURE_DECO),
        IPopularityGranter, IEnclosureObjectModule
{
    public GameEntity? EnclosureEntity { get; set; }

    public int Popularity => Template.Popularity;

    public override string CreateAction => ForPark("createEnclosureDeco");
    protected override string UpdateAction => ForPark("updateEnclosureDeco");
    protected override string DefaultRemovalAction => ForPark("removeEnclosureDeco");
}
