using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;
using Rectangle2D = Halvorn.Fennic.Motion.Geometry.Rectangle2D;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Lets animals walk around a thing that stands in their enclosure.</summary>
/// <param name="segments">Where it is in their way, in its own cells before it is turned. Without any, all around.</param>
public sealed class StagePathBlockerModule(IReadOnlyList<(Vector2 Start, Vector2 End)>? segments = null)
    : IGameEntityModule, IEnclosureObjectModule, ISpatialStateListener, IGameEntityStateListener
{
    /// <summary>Things don't fill their cells to the edge.</summary>
    private const float Margin = 0.3f;

    private readonly List<IBarricadeProvider> barricades = [];
    private EnclosureStageModule? stageModule;
    private Rectangle2D? area;

    public GameEntity Owner { get; set; } = null!;

    public GameEntity? EnclosureEntity
    {
        get;
        set
        {
            if (field == value) return;
            RemoveBarricades();
            (field, stageModule) = (value, value?.GetModule<EnclosureStageModule>());
            CreateBarricades();
        }
    }

    public void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells) => CreateBarricades();
    public void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation) => CreateBarricades();
    public void OnDeformed(IEnumerable<Cell> oldOccupiedCells) => CreateBarricades();

    public void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState) => FreeTrapped();

    /// <summary>Whether its barricades are all around a point.</summary>
    internal bool Encloses(Vector2D point) => area?.Contains(point) == true;

    private void CreateBarricades()
    {
        RemoveBarricades();
        if (stageModule?.Stage is not { } stage) return;
        if (segments is { Count: > 0 })
            barricades.AddRange(segments.Select(line => stage.CreateBarricade(new(InPark(line.Start), InPark(line.End)))));
        else
        {
            area = new Rectangle2D(Owner.Spatial.OccupiedCells.Bounds).Expanded(-Margin);
            barricades.Add(stage.CreateBarricadesAround(area.Value));
        }
        FreeTrapped();
    }

    private void RemoveBarricades()
    {
        stageModule?.Stage?.RemoveBarricades(barricades);
        barricades.Clear();
        area = null;
    }

    /// <summary>Only where it is set down: on the way there it passes over the animals.</summary>
    private void FreeTrapped()
    {
        if (Owner.CurrentState == GameEntityState.Default && stageModule?.Stage is not null) stageModule.FreeTrapped();
    }

    /// <summary>A thing turns about the middle of its cells.</summary>
    private Vector2D InPark(Vector2 point) =>
        (new Vector2D(point.X, point.Y) - new Rectangle2D(Owner.Spatial.LocalCells.Bounds).Center).RotatedDegree(-Owner.Spatial.Rotation)
        + new Rectangle2D(Owner.Spatial.OccupiedCells.Bounds).Center;
}
