using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>
/// Tells where there is room for a thing, without moving it there: the whole park hears of each move, and a search goes through thousands of
/// places.
/// </summary>
public sealed class Stencil
{
    private readonly PathManager paths = ServiceLocator.GetService<IInstanceManager>().Current.PathManager;
    private readonly Dictionary<Cell, bool> blocked = [];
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

    /// <summary>With its anchor there, nothing is in its way.</summary>
    public bool Fits(Cell anchor) => IsFree(turns[0].Shape, anchor);

    /// <summary>Visitors can get to it as well. What turns to a path by itself is tried each way round.</summary>
    public bool FitsBesidePath(Cell anchor) => turns.Exists(turn =>
        Array.Exists(turn.Spots, spot => paths.IsConnected(anchor.Translated(spot))) && IsFree(turn.Shape, anchor));

    private bool IsFree(Cell[] shape, Cell anchor) => !Array.Exists(shape, cell => IsBlocked(anchor.Translated(cell)));

    private bool IsBlocked(Cell cell)
    {
        if (!blocked.TryGetValue(cell, out var known)) blocked[cell] = known = rules.IsCellBlocked(cell);
        return known;
    }
}
