namespace Halvorn.Fennic.Rendering.Models.Motions;

/// <summary>The few curves that all motions are made of. Time runs from 0 to 1.</summary>
internal static class Rhythm
{
    /// <summary>Swings between -1 and 1, once in each round.</summary>
    public static float Wave(float time) => MathF.Sin(time * MathF.Tau);

    /// <summary>Rises softly from 0 to 1 between two moments.</summary>
    public static float Rise(float time, float from, float to)
    {
        var t = Math.Clamp((time - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>Rises, stays, and falls again by the end.</summary>
    public static float Hold(float time, float rise = 0.15f, float fall = 0.2f) => Rise(time, 0, rise) * (1 - Rise(time, 1 - fall, 1));

    /// <summary>One soft hump between two moments.</summary>
    public static float Bump(float time, float from, float to)
    {
        var t = Math.Clamp((time - from) / (to - from), 0, 1);
        return MathF.Sin(t * MathF.PI) * MathF.Sin(t * MathF.PI);
    }

    /// <summary>The height of a ball that is thrown at one moment and caught at another.</summary>
    public static float Throw(float time, float from, float to)
    {
        var t = Math.Clamp((time - from) / (to - from), 0, 1);
        return 4 * t * (1 - t);
    }

    /// <summary>How a body squashes and stretches for a jump that begins at a moment and lasts a quarter of the time.</summary>
    public static float Bounce(float time, float from) =>
        0.16f * Bump(time, from - 0.14f, from + 0.02f) - 0.1f * Bump(time, from, from + 0.14f) + 0.16f * Bump(time, from + 0.2f, from + 0.37f);

    /// <summary>
    /// Where a foot is in its step: on the ground it goes back evenly from 1 to -1, as the ground does; then it is lifted and swings ahead.
    /// </summary>
    /// <param name="ground">The share of the round that the foot is on the ground.</param>
    public static (float Ahead, float Lift) Step(float time, float ground)
    {
        time -= MathF.Floor(time);
        if (time < ground) return (1 - 2 * time / ground, 0);
        var air = (time - ground) / (1 - ground);
        return (2 * Rise(air, 0, 1) - 1, MathF.Sin(air * MathF.PI));
    }
}
