using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Ties an object in an enclosure to what the server stores of it.</summary>
public sealed class EnclosureObjectDataProvider(GameEntity owner, VOEnclosureObjectTemplate template, VOEnclosureObject data)
    : ParkObjectDataProvider<VOEnclosureObjectTemplate, VOEnclosureObject>(owner, template, data, GameEntityTypeZaz.ENCLOSURE_OBJECTS)
{
    public override string CreateAction => ForPark("createEnclosureObject");
    protected override string UpdateAction => ForPark("updateEnclosureObject");
    protected override string RemovalAction => ForPark("removeEnclosureObject");
}
