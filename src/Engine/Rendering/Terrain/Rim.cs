using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>How a dry floor ends. All of it lies within its outermost cells.</summary>
public sealed record Rim
{
    /// <summary>How far inside its outline the floor begins, in cells.</summary>
    public float Margin { get; init; }

    /// <summary>The colour of a band around it.</summary>
    public Paint? Border { get; init; }

    /// <summary>The light that the band gives at night.</summary>
    public Paint? Emission { get; init; }

    /// <summary>What the floor's colour is multiplied with at the outline. It fades inwards.</summary>
    public Vector3 Shade { get; init; } = Vector3.One;
}
