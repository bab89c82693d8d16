using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>A part of a figure that keeps its size where figures are drawn larger.</summary>
public sealed class OverrideScaler : Component
{
    public Vector3 OriginalScale { get; set; } = Vector3.One;

    public void SetScaleFactor(float factor) => Transform.LocalScale = OriginalScale * factor;
}
