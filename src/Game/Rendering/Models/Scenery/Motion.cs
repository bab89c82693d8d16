using System.Numerics;

namespace Halvorn.Fennic.Rendering.Models.Scenery;

/// <summary>How a part moves all the time.</summary>
/// <param name="Clip">As the manifests name it.</param>
/// <param name="Place">Where the part is in its thing: it moves about its own foot.</param>
public readonly record struct Motion(string Clip, Matrix4x4 Place);
