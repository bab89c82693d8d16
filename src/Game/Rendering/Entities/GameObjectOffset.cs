using System.Numerics;
using Halvorn.Core.Spatial;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>
/// Keeps a model over the middle of the cells that its entity covers. The object of an entity stands on the anchor cell and turns about its
/// corner; models turn about their middle.
/// </summary>
public sealed class GameObjectOffset : Component
{
    /// <param name="rotationOffset">By how many degrees the object lags behind its entity.</param>
    public void AdjustOffset(ISpatialModule spatial, float rotationOffset)
    {
        // The one above moves the whole group.
        if (Object.Parent?.Find<GameObjectOffset>() is not null) return;
        var covered = spatial.OccupiedCells.Bounds;
        var middle = new Vector3(covered.X + covered.Width / 2f - spatial.Cell.X, 0, covered.Y + covered.Height / 2f - spatial.Cell.Y);
        var turnedBack = Matrix4x4.CreateRotationY((rotationOffset - spatial.Rotation) * MathF.PI / 180);
        Transform.LocalPosition = Vector3.Transform(middle, turnedBack) / spatial.Scale;
    }
}
