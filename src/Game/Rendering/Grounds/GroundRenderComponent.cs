/*
 * Lays one layer of the ground, here the paving, from the entities that the base class sees on
 * each cell. Derived classes choose another layer, other entities and another material through
 * Layer, Concerns and MaterialAt. Single changed cells go through Draw, a whole new ground through
 * DrawAll, which joins equal neighbours in a row.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Fennic.Rendering.Terrain;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>Shows paths, and is the base of those who show other grounds: each of them covers one layer of the ground.</summary>
public class GroundRenderComponent : ParkCellsComponent
{
    protected GroundMaterialRepository Materials { get; private set; } = null!;

    protected virtual GroundLayer Layer => GroundLayer.Paving;

    public static bool IsPath(GameEntity entity) => entity.Renderer is { Layer: SilentEntityManager.LAYER_GROUND };

    protected override void Init()
    {
        // Fetched before anything is subscribed, because the handler below already uses it.
        Materials = ServiceLocator.GetService<GroundMaterialRepository>();
        ListenTo<EnsureTerrainMatMessage>(message => EnsureGroundMaterialEntry(message.GroundDefinition));
        base.Init();
    }

    /// <summary>
    /// Called only for its effect: Of keeps the material for this definition and lift.
    /// </summary>
    protected void EnsureGroundMaterialEntry(GroundDefinition definition) => Materials.Of(definition, definition.YOffset);

    protected override bool Concerns(GameEntity entity) => IsPath(entity);

    /// <summary>What covers a cell; none for nothing.</summary>
    protected virtual GroundKind? MaterialAt(int x, int y) =>
        SeenAt(Cell.GetCell(x, y))?.GetModule<GroundModule>()?.GetDefinitions().FirstOrDefault() is { } definition
            ? Materials.Of(definition, definition.YOffset + ParkHeights.Paths)?.Kind : null;

    /// <summary>
    /// Cells are counted in the park, but Lay counts from the origin of the ground, hence the
    /// subtraction.
    /// </summary>
    protected override void Draw(Ground ground, Cell cell) =>
        ground.Lay(Layer, MaterialAt(cell.X, cell.Y), cell.X - (int)ground.Origin.X, cell.Y - (int)ground.Origin.Y);

    protected override void DrawAll(Ground ground)
    {
        var (left, front) = ((int)ground.Origin.X, (int)ground.Origin.Y);
        for (var y = 0; y < ground.Depth; y++)
        {
            // Each row is laid in runs of the same material. For A A B B B, A is laid from 0 with
            // length 2 and B from 2 with length 3.
            var (start, material) = (0, MaterialAt(left, front + y));
            for (var x = 1; x <= ground.Width; x++)
            {
                // One step past the row ends the last run, even if that run is empty and equals
                // the null used here.
                var next = x < ground.Width ? MaterialAt(left + x, front + y) : null;
                if (x < ground.Width && ReferenceEquals(next, material)) continue;
                ground.Lay(Layer, material, start, y, x - start);
                (start, material) = (x, next);
            }
        }
    }
}
