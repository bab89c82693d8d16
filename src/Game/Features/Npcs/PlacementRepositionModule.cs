using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>Keeps somebody who has walked about in the middle of his cells while the player places him, with his face to the front.</summary>
public sealed class PlacementRepositionModule(GameEntity entity) : IRenderListenerModule, ISpatialStateListener, IGameEntityStateListener
{
    public void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells) => Reposition();

    public void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation) { }

    public void OnDeformed(IEnumerable<Cell> oldOccupiedCells) { }

    public void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState) => Reposition();

    public void OnRendererInit() => Reposition();

    public void OnRendererDeInit() { }

    private void Reposition()
    {
        if (entity.CurrentState != GameEntityState.Placing || entity.Renderer is not MeshRenderModule { TemplateInstance: { } figure }) return;
        var (cells, place) = (entity.Spatial.OccupiedCells.Bounds, figure.Transform);
        // What holds him has stayed where he first appeared. It follows when he is set down, and would push him on by as much.
        if (figure.FindAbove<GameEntityComponent>()?.Transform is { } holder) holder.Position = new(cells.X, holder.Position.Y, cells.Y);
        place.Position = new(cells.X + cells.Width / 2f, place.Position.Y, cells.Y + cells.Height / 2f);
        place.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
    }
}
