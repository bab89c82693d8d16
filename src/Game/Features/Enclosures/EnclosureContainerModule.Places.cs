using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Tiles;
using Halvorn.Core.Util;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Stages;

namespace Halvorn.Fennic.Features.Enclosures;

/// <content>Where an animal can stand.</content>
public sealed partial class EnclosureContainerModule
{
    /// <summary>What may stand on a cell, from where an animal is put first to where it is put last.</summary>
    private enum Cover { Nothing, CleaningPlace, Decoration, Trough, Toy, Lair }

    private EnclosureStageModule StageModule => Owner.GetModule<EnclosureStageModule>()!;

    /// <summary>Its shape has changed, or what stands in it. Animals that had no place may have one now.</summary>
    public void OnCellsChanged()
    {
        StageModule.Reset();
        foreach (var animal in GetContainedModules<AnimalDataProvider>())
            if (animal.Data.IsCurrentPositionInvalid) animal.Owner.GetModule<AnimalMotionModule>()?.TryMoveToValidPosition();
    }

    /// <summary>Always gives a place, at worst in the middle of something.</summary>
    /// <returns>Whether that is free.</returns>
    public bool TryGetAnimalPosition(GameEntity animal, out Vector2D calculatedCenter)
    {
        var cells = CellsByCover();
        foreach (var (cell, cover) in cells)
            if (HasRoom(cell, animal, out calculatedCenter)) return cover == Cover.Nothing;
        calculatedCenter = CrowdixBridge.MiddleOf(cells[0].Cell);
        return false;
    }

    public bool TryGetValidAnimalPosition(GameEntity animal, out Vector2D calculatedCenter)
    {
        foreach (var (cell, cover) in CellsByCover())
            if (cover == Cover.Nothing && HasRoom(cell, animal, out calculatedCenter)) return true;
        calculatedCenter = CrowdixBridge.MiddleOf(Owner.Spatial.CenterCell);
        return false;
    }

    /// <summary>The nearest inside the fence on which nobody and nothing stands; the same one if there is none.</summary>
    public Cell FreeCellBeside(Cell cell) => Owner.GetModule<BorderModule>()!.InnerCells
        .Where(free => free != cell && !contents.Exists(inside => inside.Spatial.Occupies(free)))
        .OrderBy(free => free.DistanceSqr(cell)).Append(cell).First();

    /// <summary>The best come first, and equal ones in a new order each time.</summary>
    private List<(Cell Cell, Cover Cover)> CellsByCover()
    {
        var covers = new Dictionary<Cell, Cover>();
        foreach (var inside in contents.OrderBy(CoverOf))
        foreach (var cell in inside.Spatial.OccupiedCells)
            covers[cell] = CoverOf(inside);
        var cells = Owner.Spatial.OccupiedCells.Randomized().Select(cell => (cell, Cover: covers.GetValueOrDefault(cell)));
        return [.. cells.OrderBy(static at => at.Cover)];
    }

    private static Cover CoverOf(GameEntity inside) => inside.GetModule<EnclosureObjectDataProvider>()?.Template.Type switch
    {
        EnclosureObjectType.Drinking => Cover.CleaningPlace,
        EnclosureObjectType.Feeding => Cover.Trough,
        EnclosureObjectType.Toy => Cover.Toy,
        EnclosureObjectType.Lair => Cover.Lair,
        _ => inside.HasModule<EnclosureDecoDataProvider>() ? Cover.Decoration : Cover.Nothing,
    };

    /// <param name="centre">The nearest point from which a way leads somewhere.</param>
    private bool HasRoom(Cell cell, GameEntity animal, out Vector2D centre)
    {
        var (stage, body) = (StageModule.Stage, animal.GetModule<AbstractMotionModule>()!.Body);
        centre = default;
        if (Owner.EntityManager.GetEntitiesAt(cell).Any(other => other != animal && other.HasModule<AnimalDataProvider>())) return false;
        var open = stage.NavGrid.SampleNearest(CrowdixBridge.MiddleOf(cell), static node => node.Links.Any(static link => link.Enabled));
        if (open is null) return false;
        centre = open.Center;
        return Owner.Spatial.Occupies(CrowdixBridge.CellAt(centre))
            && !stage.Scene.AnyBodyAt(centre, body.InnerRadius, except: body) && !stage.Scene.AnyBarricadeAt(centre, body.InnerRadius);
    }
}
