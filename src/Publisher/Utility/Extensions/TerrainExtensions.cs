using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;

namespace Marvet.Extensions;

/// <summary>Setting things down on the ground.</summary>
public static class TerrainExtensions
{
    /// <summary>Just above it, so that flat things are seen.</summary>
    private const float Gap = 0.025f;

    public static void SnapToTerrain(this Ground terrain, Transform transform)
    {
        var place = transform.Position;
        transform.Position = place with { Y = terrain.Transform.Position.Y + terrain.HeightAt(place.X, place.Z) + Gap };
    }
}
