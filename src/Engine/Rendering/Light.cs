using System.Numerics;

namespace Halvorn.Engine.Rendering;

/// <summary>The light of an hour of the day, in linear colour.</summary>
/// <param name="ToSun">Where the sun or moon stands, seen by a camera that looks along z.</param>
/// <param name="Sky">Light from above that reaches into the shade.</param>
/// <param name="Bounce">Light that comes back from the ground.</param>
/// <param name="Lamps">How bright lamps and windows are.</param>
public sealed record Light(Vector3 ToSun, Vector3 Sun, Vector3 Sky, Vector3 Bounce, Vector3 Mist, float Lamps)
{
    public static readonly Light Day = new(
        new(-0.93f, 0.80f, -0.03f), new(1.82f, 1.34f, 0.79f), new(0.36f, 0.43f, 0.69f), new(0.37f, 0.30f, 0.22f), new(0.60f, 0.73f, 0.84f), 0);
    public static readonly Light Night = new(
        new(-0.62f, 1.10f, 0.07f), new(0.17f, 0.25f, 0.46f), new(0.10f, 0.15f, 0.34f), new(0.06f, 0.08f, 0.14f), new(0.07f, 0.11f, 0.26f), 1);
}
