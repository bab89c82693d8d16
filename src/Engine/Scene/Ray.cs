using System.Numerics;

namespace Halvorn.Engine.Scene;

/// <summary>A line of sight: where it starts, and its direction of length one.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    /// <summary>What is farther away lies in the haze.</summary>
    private const float Horizon = 10_000;

    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where it meets the level ground of a height; none if it looks away from it, or only grazes it.</summary>
    public Vector3? Ground(float height = 0)
    {
        var distance = (height - Origin.Y) / Direction.Y;
        return distance is >= 0 and < Horizon ? At(distance) : null;
    }
}
