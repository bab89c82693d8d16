/*
 * Counts a laid tile in the tally of built grounds, whatever the park, and leaves the rest of the
 * building to its base.
 */
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Grounds;

/// <summary>The player has laid a tile.</summary>
public sealed class CreateGroundCommand(IProductTemplate product, GroundDataProvider tile, IUserProduct? userProduct = null)
    : CreateEntityFromInventoryCommand(product, tile, userProduct)
{
    protected override Tally[] TalliesOfKind(string park) => Tallies.GroundBuilt();
}
