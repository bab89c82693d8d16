using System.Numerics;
using Halvorn.Core.Spatial;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>
/// Keeps a model over the middle of the cells that its entity covers. The object of an entity stands on the anchor cell and turns about its
/// corner; models turn about their middle.
/// </summary>
public class GameObjectOffset : Component
{
    /// <summary>Where its template has put it, which is added.</summary>
    private Vector3? baseOffset;

    /// <param name="rotationOffset">By how many degrees the object lags behind its entity.</param>
    public virtual void AdjustOffset(ISpatialModule spatial, float rotationOffset)
    {
        // The one above moves the whole group.
        if (Object.Parent?.Find<GameObjectOffset>() is not null) return;
        var cells = spatial.LocalCells.Bounds;
        var middle = new Vector3(cells.X2, 0, cells.Y2) / 2;
        // A quarter turn about the anchor swings one side of the footprint behind it, and the cells are shifted back by that side.
        var turn = Matrix4x4.CreateRotationY((rotationOffset - spatial.Rotation) * MathF.PI / 180);
        Transform.LocalPosition = (baseOffset ??= Transform.LocalPosition) + Vector3.Transform(Vector3.One, turn) * middle / spatial.Scale;
    }

    protected override void OnCreate() => baseOffset ??= Transform.LocalPosition;
}
