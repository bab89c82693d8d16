using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering.Grounds;

namespace Halvorn.Fennic.Features.Needs.Panels;

/// <summary>Where things lie while the player looks after animals, and what his hand reaches.</summary>
public static class CareGeometry
{
    /// <summary>Cells by which the hand may miss.</summary>
    private const float Reach = 0.25f;

    /// <summary>Whether a line of sight comes near enough to a thing.</summary>
    public static bool Passes(this Ray ray, Bounds thing) =>
        new Bounds(thing.Low - new Vector3(Reach), thing.High + new Vector3(Reach)).Hit(ray) is not null;

    /// <summary>Where something lies that is dropped on the middle of a cell. In a basin it floats, in an aquarium it sinks.</summary>
    public static Vector3 SurfaceOf(this EnclosureDataProvider enclosure, Cell cell) => enclosure.Template.Type == EnclosureType.Water
        ? ParkHeights.OnSurface(cell.CenterWorldPos()) : cell.CenterWorldPos() with { Y = ParkHeights.EnclosureFloor };
}
