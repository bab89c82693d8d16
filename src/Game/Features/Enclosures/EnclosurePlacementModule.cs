using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Offers to move an enclosure, as long as nothing is in it that would be left behind.</summary>
public sealed class EnclosurePlacementModule() : EntityPlacementModule(rotatable: true, stepSize: 2)
{
    public override bool MoveEnabled => !Owner.EntityManager
        .GetEntitiesOfTypes(GameEntityTypeZaz.ANIMALS, GameEntityTypeZaz.ENCLOSURE_OBJECTS, GameEntityTypeZaz.ENCLOSURE_DECO)
        .Any(content => Owner.Spatial.Occupies(content.Spatial.Cell));
}
