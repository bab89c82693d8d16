namespace Halvorn.Engine.Tweening;

/// <summary>Draws a value to a goal that may move, as fast as it can without swinging past it.</summary>
public static class Damping
{
    /// <param name="velocity">Kept by the caller from step to step.</param>
    /// <param name="time">About how long the way takes.</param>
    /// <param name="seconds">How much time passes in this step.</param>
    public static float Follow(float value, float goal, ref float velocity, float time, float seconds)
    {
        var pull = 2 / MathF.Max(time, 0.0001f);
        var left = MathF.Exp(-pull * seconds);
        var away = value - goal;
        var drift = (velocity + pull * away) * seconds;
        velocity = (velocity - pull * drift) * left;
        return goal + (away + drift) * left;
    }
}
