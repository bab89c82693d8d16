/*
 * Tune turns a frequency into coefficients, and Pass sends samples through them in order. Until
 * the first Tune scale is 0, and Pass gives silence.
 */
namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>A filter that stays calm while its frequency moves.</summary>
public struct Filter(FilterKind kind)
{
    private float edge, damping, scale, first, second;

    public void Tune(float hertz, float tight)
    {
        // Kept below half the sample rate, where the tangent would run off to infinity.
        edge = MathF.Tan(MathF.PI * Math.Clamp(hertz, 20, Clip.Rate * 0.45f) / Clip.Rate);
        damping = 1 / tight;
        scale = 1 / (1 + edge * (edge + damping));
    }

    public float Pass(float sample)
    {
        var high = (sample - (edge + damping) * first - second) * scale;
        var band = edge * high + first;
        var low = edge * band + second;
        first = edge * high + band;
        second = edge * band + low;
        // Times damping, the band's peak stays at 1 however tight it is.
        return kind switch { FilterKind.Low => low, FilterKind.High => high, _ => band * damping };
    }
}
