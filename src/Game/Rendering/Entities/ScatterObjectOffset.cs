using System.Numerics;
using Halvorn.Core.Spatial;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>The same for a model that is strewn about and has a turn of its own.</summary>
public sealed class ScatterObjectOffset : GameObjectOffset
{
    /// <summary>In degrees about the upright axis.</summary>
    public float LocalRotation
    {
        get;
        set => Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, (field = value) * MathF.PI / 180);
    }

    public override void AdjustOffset(ISpatialModule spatial, float rotationOffset) => base.AdjustOffset(spatial, LocalRotation);
}
