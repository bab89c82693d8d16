using System.Numerics;

namespace Halvorn.Engine.Rendering.Particles;

/// <summary>One particle in flight.</summary>
/// <param name="Left">Seconds that it has left, of all that it got.</param>
/// <param name="Turn">How it is turned in the picture, and by how much more each second, in degrees.</param>
public record struct Particle(Vector3 Position, Vector3 Velocity, float Left, float Life, float Size, float Turn, float Spin, Vector3 Colour)
{
    /// <summary>From 0 at its beginning to 1 at its end.</summary>
    public readonly float Age => 1 - Left / Life;
}
