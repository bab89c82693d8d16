using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs.Playing;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rendering.Factories;

/// <summary>
/// Strews small things over the inner cells of an enclosure, each time in the same way. While something else stands there, they are out of
/// sight.
/// </summary>
public sealed class ScatterObjectFactory(IVisualElementFactory factory) : AbstractComponentFactory(factory)
{
    /// <summary>There is one for this many cells.</summary>
    private const int Spread = 30;

    private readonly ScatterObjectDefinitionsRepository scatterRepo = ServiceLocator.GetService<ScatterObjectDefinitionsRepository>();
    private readonly IInstanceManager instanceManager = ServiceLocator.GetService<IInstanceManager>();

    /// <summary>All that is strewn, with the cells that it needs for itself.</summary>
    private readonly List<(SceneObject Thing, GameEntity Ground, CellSet Room)> strewn = [];

    public override void CreateComponent(SceneObject sceneObject, GameEntity entity, GameObjectComponentRef componentref)
    {
        var cells = entity.Spatial.OccupiedCells;
        var chance = new Random(HashOf(cells));
        var kinds = scatterRepo.GetAllScatterObjectsForType(ParkKind, componentref.variantSuffix);
        if (kinds.Count == 0) return;

        var container = CreateContainer(sceneObject, entity, "scatterObjects");
        var free = FreeCells(entity);
        foreach (var kind in Choose(kinds, cells.Count / Spread + 1, chance))
        {
            var turn = 90 * chance.Next(3);
            if (FindRoom(free, kind, turn, chance) is not var (place, room)) continue;
            var thing = container.Create(kind.Skin);
            thing.Transform.LocalPosition = place;
            thing.Add<ScatterObjectOffset>().LocalRotation = turn;
            CreateVisualObject(thing, componentref, entity, kind.Skin);
            strewn.Add((thing, entity, room));
            // Small things have nothing around them, and no animal minds them.
            if (kind.BorderWidth > 0) entity.GetModule<EnclosureStageModule>()?.Stage.AddGrowth(thing);
            GiveWay(thing, entity, room);
        }
    }

    /// <summary>Other things stand elsewhere now.</summary>
    public void GiveWay()
    {
        strewn.RemoveAll(static one => one.Thing.Destroyed);
        foreach (var (thing, ground, room) in strewn)
            // An enclosure that is carried takes everything along, and is strewn anew where it is set down.
            if (ground.CurrentState != GameEntityState.Placing) GiveWay(thing, ground, room);
    }

    /// <summary>To what stands there, not to who walks by or rolls over it.</summary>
    private static void GiveWay(SceneObject thing, GameEntity ground, CellSet room) => thing.ActiveSelf = !room.Any(cell =>
        ground.EntityManager.GetLayerEntitiesAt(cell, SilentEntityManager.LAYER_GAME_OBJECT)
            .Any(other => other != ground && !other.HasModule<IPlayModule>()));

    /// <summary>Inner parks have things of their own; all others share theirs.</summary>
    private string ParkKind => instanceManager.Current.ParkManager.ParkTemplate.Type switch
    {
        ParkType.Ocean => "ocean",
        var type when type.IsSpecial() => type.ToString().ToLowerInvariant(),
        _ => "zaz",
    };

    private static CellSet FreeCells(GameEntity entity)
    {
        if (entity.GetModule<BorderModule>() is { } border) return border.InnerCells.Clone();
        var free = entity.Spatial.OccupiedCells.Clone();
        free.Remove(entity.Spatial.OccupiedCells.GetInnerRimCells());
        return free;
    }

    /// <summary>Each kind at least once, then as their rates say.</summary>
    private static List<ScatterObjectDefinition> Choose(IReadOnlyList<ScatterObjectDefinition> kinds, int count, Random chance)
    {
        var chosen = kinds.ToArray();
        chance.Shuffle(chosen);
        var all = chosen.ToList();
        var total = kinds.Sum(static kind => kind.Rate);
        while (all.Count < count)
        {
            var draw = chance.Next(total);
            all.Add(kinds.First(kind => (draw -= kind.Rate) < 0));
        }
        return all;
    }

    /// <summary>Takes the cells that a thing covers. Those around it have to be free as well and stay so.</summary>
    /// <returns>The middle of its cells, and all that have to be free; none if there is no room.</returns>
    private static (Vector3 Middle, CellSet Room)? FindRoom(CellSet free, ScatterObjectDefinition kind, int turn, Random chance)
    {
        var covered = kind.Occupation.Clone();
        covered.RotateAround(0, 0, turn * Math.PI / 180);
        var needed = covered.Clone();
        for (var ring = 0; ring < kind.BorderWidth; ring++) needed.Add(needed.GetBorderingCells());

        var places = free.ToArray();
        chance.Shuffle(places);
        foreach (var place in places)
        {
            if (!needed.All(cell => free.Contains(cell.Translated(place)))) continue;
            var taken = covered.Translated(place.X, place.Y);
            free.Remove(taken);
            taken.CalcBarycenter(out var x, out var y);
            return (new Vector3(x, 0, y), needed.Translated(place.X, place.Y));
        }
        return null;
    }

    private static int HashOf(CellSet cells) => (cells.Bounds.X * 397 + cells.Bounds.Y) * 397 + cells.Count;
}
