namespace Marvet.Services.TimeCycles;

/// <summary>The shape of a cycle: a value for each progress, the same in each round.</summary>
public sealed class CycleCurve(Func<float, float> calculate)
{
    /// <summary>Evenly from 0 to 1 and back.</summary>
    public static readonly CycleCurve LinearPingPong = new(static progress =>
        1 - MathF.Abs(2 * (progress - MathF.Floor(progress)) - 1));

    /// <summary>From 0 to 1 and back, slowly at both ends.</summary>
    public static readonly CycleCurve SinePingPong = new(static progress => MathF.Sin((progress + 0.75f) * MathF.Tau) * 0.5f + 0.5f);

    public float Calculate(float progress) => calculate(progress);
}
