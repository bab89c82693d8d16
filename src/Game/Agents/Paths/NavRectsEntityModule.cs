/*
 * Lays one single-cell rectangle on each walkable cell of a building. A state change or finished
 * construction replaces them all to match its present place and rotation; construction start and
 * disposal only remove them.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>Makes the walkable cells of a building a part of the path network, once it is built.</summary>
public class NavRectsEntityModule(PathManager pathManager, GameEntity owner)
    : IGameEntityStateListener, IConstructionStateListener, IDisposable
{
    private NavRect[] rects = [];

    public virtual void Dispose() => Remove();

    public virtual void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState) => Update();

    public virtual void OnConstructionStarted() => Remove();

    public virtual void OnConstructionFinished() => Update();

    private void Update()
    {
        // In any other state the old rectangles stay in the network, where they were.
        if (owner.CurrentState != GameEntityState.Default) return;
        Remove();
        if (owner.GetModule<EntityConstructionModule>() is { UnderConstruction: true }) return;
        // Made anew each time, as a rectangle that already has a manager throws when added again.
        rects = [.. WalkableCells().Select(static cell => new NavRect(cell.X, cell.Y, 1, 1, strollingArea: false))];
        pathManager.AddNavRects(rects);
    }

    private void Remove()
    {
        // Removing even an empty array would flood the network again and call its listeners.
        if (rects.Length > 0) pathManager.RemoveNavRects(rects);
        rects = [];
    }

    private CellSet WalkableCells()
    {
        var (spatial, radians) = (owner.Spatial, owner.Spatial.Rotation * Math.PI / 180);
        // Turning about the origin shifts the footprint. With its corner at (-3, 0) and the owner
        // at (20, 30), the walkable cells move by (23, 30).
        var corner = spatial.Rotation == 0 ? Cell.Empty : spatial.LocalCells.RotatedAround(0, 0, radians).GetTopLeftCell();
        return owner.GetModule<GameObjectDefinition>()!.WalkableCells!.RotatedAround(0, 0, radians)
            .Translated(spatial.Cell.X - corner.X, spatial.Cell.Y - corner.Y);
    }
}
