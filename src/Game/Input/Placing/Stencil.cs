using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>
/// Tells of most places that a thing can't stand there, without moving it to them: the whole park hears of each move, and a search goes
/// through thousands. What turns to a path by itself is tried each way round.
/// </summary>
public sealed class Stencil
{
    private readonly PathManager paths = ServiceLocator.GetService<IInstanceManager>().Current.PathManager;
    private readonly Dictionary<Cell, bool> known = [];
    private readonly List<(Cell[] Shape, Cell[] Spots)> turns = [];
    private readonly IPlacableModule rules;

    public Stencil(GameEntity thing, IPlacableModule rules)
    {
        this.rules = rules;
        var (place, spots, before) = (thing.Spatial, thing.GetModule<IActionSpotProviderModule>(), thing.Spatial.Rotation);
        for (var turn = 0; turn < (spots is WorldActionSpotProviderModule { ServesPaths: true } ? 4 : 1); turn++)
        {
            place.Rotation = before + turn * 90;
            turns.Add(([.. place.ToLocal(place.OccupiedCells)], [.. place.ToLocal(spots?.SpotCells ?? [])]));
        }
        place.Rotation = before;
    }

    /// <param name="anchor">Where it would be moved.</param>
    /// <param name="besidePath">It is of no use where nobody can walk up to it.</param>
    public bool MayFit(Cell anchor, bool besidePath) => turns.Exists(turn =>
        (!besidePath || Array.Exists(turn.Spots, spot => paths.IsWalkable(anchor.Translated(spot))))
        && Array.TrueForAll(turn.Shape, cell => IsFree(anchor.Translated(cell))));

    private bool IsFree(Cell cell)
    {
        if (!known.TryGetValue(cell, out var free)) known[cell] = free = rules.MayLieOn(cell);
        return free;
    }
}
