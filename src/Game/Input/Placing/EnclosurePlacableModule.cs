using Halvorn.Core.Entities;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>For enclosures, which take what is in them along.</summary>
public class EnclosurePlacableModule(GameEntity entity) : GenericEntityPlacableModule(entity)
{
    protected override PlacementRule Rule => PlacementRule.Enclosure;

    /// <summary>A fence is built anew on its cells, and doesn't swing.</summary>
    public override void ShowRotationEfect(float targetRotation) { }
}
