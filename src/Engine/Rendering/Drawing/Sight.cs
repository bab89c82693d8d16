using System.Numerics;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>Who looks at the models, and how closely.</summary>
/// <param name="Pixels">How many pixels a length of one covers at a distance of one.</param>
/// <param name="TrianglePixels">How many pixels a triangle may cover before a finer mesh is taken.</param>
/// <param name="Airy">Whether grass and the like are seen.</param>
internal readonly record struct Sight(
    Frustum Frustum, Vector3 Eye, int Layers, float Pixels, float TrianglePixels, bool Airy)
{
    /// <summary>How far beyond the edges things still count, because their shadows reach in.</summary>
    public float Margin { get; init; }
    public bool ForShadows { get; init; }

    /// <summary>What has one of these traits is left out.</summary>
    public Traits Without { get; init; }

    /// <summary>How far the soft shadow of what moves on bones reaches on the ground for each unit of its height.</summary>
    public Vector2 ShadowPatch { get; init; }
}
