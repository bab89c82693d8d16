/*
 * Draws a flat mark over each cell that the subject occupies, anew in every update, with one
 * material for the anchor cell and another for the rest.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.Scenes;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>For developers: marks the cells of an entity, its anchor in red, as long as it is enabled.</summary>
public sealed class GameEntityEditorComponent : Component
{
    /// <summary>
    /// Cells are one unit apart, so 0.9 leaves a gap of 0.1 between neighbouring marks. The lift
    /// holds them just above the surface.
    /// </summary>
    private const float Size = 0.9f, Lift = 0.03f;

    private readonly Material anchor = Mark(new(1, 0, 0, 1)), others = Mark(new(1, 1, 1, 0.5f));

    public GameEntity? Subject { get; set; }

    public Cell? Position => Subject?.Spatial.Cell;

    protected override void OnUpdate(float seconds)
    {
        // The pattern fails for null as well as for a disposed entity, so nothing is drawn then.
        if (Subject is not { Disposed: false }) return;
        foreach (var cell in Subject.Spatial.OccupiedCells)
            World.System<GraphicsVisualizer>().DrawPlane(
                cell == Position ? anchor : others, ParkHeights.OnSurface(cell.CenterWorldPos()) + Vector3.UnitY * Lift,
                Quaternion.Identity, new Vector2(Size));
    }

    private static Material Mark(Vector4 colour)
    {
        var material = new Material("cell", Blending.Mark);
        material.Set(MaterialProperty.Colour, colour);
        return material;
    }
}
