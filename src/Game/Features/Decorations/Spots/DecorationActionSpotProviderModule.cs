/*
 * Makes the spot for a cell that the base asks about, with the decoration and the middle of its
 * owner; Owner must be set by then.
 */
using Halvorn.Core.Cells;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Features.Decorations.Spots;

/// <summary>Lets people stop beside a decoration.</summary>
public class DecorationActionSpotProviderModule(PathManager pathManager, DecorationDataProvider deco)
    : ActionSpotProviderModule(pathManager)
{
    protected override IActionSpot CreateActionSpot(Cell cell) => new DecorationActionSpot(cell, deco, Owner.Spatial.Middle());
}
