using System.Numerics;

namespace Halvorn.Engine.Rendering;

/// <summary>The light of an hour of the day, in linear colour.</summary>
/// <param name="ToSun">Where the sun or moon stands, as seen by a camera that looks along z. It goes along when the camera turns.</param>
/// <param name="Sky">Light from above that reaches into the shade.</param>
/// <param name="Bounce">Light that comes back from the ground.</param>
/// <param name="Lamps">How bright lamps and windows are.</param>
public sealed record Light(Vector3 ToSun, Vector3 Sun, Vector3 Sky, Vector3 Bounce, Vector3 Mist, float Lamps)
{
    public static readonly Light Dawn = new(
        new(-0.95f, 0.52f, -0.25f), new(1.50f, 0.92f, 0.66f), new(0.36f, 0.36f, 0.62f), new(0.32f, 0.25f, 0.24f), new(0.80f, 0.66f, 0.70f), 0.25f);
    public static readonly Light Day = new(
        new(-0.93f, 0.80f, -0.03f), new(1.82f, 1.34f, 0.79f), new(0.36f, 0.43f, 0.69f), new(0.37f, 0.30f, 0.22f), new(0.60f, 0.73f, 0.84f), 0);
    public static readonly Light Dusk = new(
        new(-0.95f, 0.48f, 0.12f), new(1.62f, 0.74f, 0.36f), new(0.30f, 0.27f, 0.52f), new(0.28f, 0.18f, 0.20f), new(0.76f, 0.45f, 0.42f), 0.6f);
    public static readonly Light Night = new(
        new(-0.62f, 1.10f, 0.07f), new(0.17f, 0.25f, 0.46f), new(0.10f, 0.15f, 0.34f), new(0.06f, 0.08f, 0.14f), new(0.07f, 0.11f, 0.26f), 1);

    /// <summary>How the light changes over a day, by the hour.</summary>
    private static readonly (float Hour, Light Light)[] Course =
        [(0, Night), (4.5f, Night), (6.5f, Dawn), (9, Day), (16.5f, Day), (19.5f, Dusk), (21.5f, Night), (24, Night)];

    /// <param name="hour">From 0 to 24; beyond that the days go on.</param>
    public static Light At(float hour)
    {
        hour -= MathF.Floor(hour / 24) * 24;
        var next = Array.FindIndex(Course, step => step.Hour > hour);
        var (from, to) = (Course[next - 1], Course[next]);
        return from.Light.Towards(to.Light, (hour - from.Hour) / (to.Hour - from.Hour));
    }

    public Light Towards(Light other, float share) => share <= 0 || this == other ? this : share >= 1 ? other : new Light(
        Vector3.Lerp(ToSun, other.ToSun, share), Vector3.Lerp(Sun, other.Sun, share), Vector3.Lerp(Sky, other.Sky, share),
        Vector3.Lerp(Bounce, other.Bounce, share), Vector3.Lerp(Mist, other.Mist, share), float.Lerp(Lamps, other.Lamps, share));
}
