/*
 * Renders one layer of a note into a new array of samples. Sound settles the length, lets a
 * string, noise or a wave fill the array, then sends it in place through the colour filters, the
 * vowels and Shape. Shape comes last, so that its fades also cover what the filters do at the
 * edges. Pitch and filters are set anew for each block of Step samples.
 */
using Halvorn.Engine.Audio.Recipes;

namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>Sounds one layer for one note.</summary>
internal static class Voice
{
    /// <summary>Pitch, filters and loudness move once in so many samples.</summary>
    private const int Step = 32;

    /// <summary>
    /// One turn in 2048 steps, with the start repeated at the end so that Sine can read the entry
    /// after 2047.
    /// </summary>
    private static readonly float[] SineTable = [.. Enumerable.Range(0, 2049).Select(i => MathF.Sin(i * MathF.Tau / 2048))];

    public static float[] Sound(Layer layer, Curve played, float seconds, float longest, Random random)
    {
        var hertz = layer.Pitch.Hertz(0, played);
        // Where the pitch follows the note, high notes die away sooner: 1048 Hz halves the fall,
        // and deep ones stretch it 1.6 times at most.
        var fall = layer.Fall * (layer.Pitch.Follows ? Math.Clamp(MathF.Sqrt(262 / hertz), 0.4f, 1.6f) : 1);
        // A layer that falls ignores how long the note is held; otherwise Ring is added for the
        // release.
        var samples = new float[(int)(Math.Min(longest, fall > 0 ? fall : seconds + layer.Ring) * Clip.Rate)];

        if (layer.Source == Source.Pluck) PluckedString.Fill(samples, hertz, fall, random);
        else if (layer.Source == Source.Noise) FillNoise(samples, layer, played, random);
        else FillWave(samples, layer, played, random);

        foreach (var colour in layer.Colours) Pass(samples, colour.Kind, layer.Tight, position => colour.Edge.Hertz(position, played));
        if (layer.Vowels != "") Speak(samples, layer);
        Shape(samples, layer, fall);
        return samples;
    }

    private static void FillNoise(Span<float> samples, Layer layer, Curve played, Random random)
    {
        for (var i = 0; i < samples.Length; i++) samples[i] = random.NextSingle() * 2 - 1;
        // The second pass narrows further what the first let through.
        for (var slope = 0; slope < 2; slope++)
            Pass(samples, FilterKind.Band, layer.Tight, position => layer.Pitch.Hertz(position, played));
    }

    private static void FillWave(Span<float> samples, Layer layer, Curve played, Random random)
    {
        var (phase, wander) = (0f, 0f);
        for (var start = 0; start < samples.Length; start += Step)
        {
            var seconds = (float)start / Clip.Rate;
            // Each block goes 15% of the way to a random target, so the pitch drifts within 3 *
            // Rough semitones instead of jumping.
            wander += 0.15f * ((random.NextSingle() * 2 - 1) * layer.Rough * 3 - wander);
            var bend = wander + layer.Vibrato.Depth * Math.Min(1, seconds * 5) * Sine(seconds * layer.Vibrato.Rate);
            var hertz = layer.Pitch.Hertz((float)start / samples.Length, played) * float.Exp2(bend / 12);
            // Below half a turn per sample, which also keeps the two rounded ends in Saw from
            // overlapping.
            var advance = Math.Min(hertz / Clip.Rate, 0.45f);
            var bell = layer.Bell.Depth * MathF.Exp(-6 * (float)start / samples.Length);

            foreach (ref var sample in samples.Slice(start, Math.Min(Step, samples.Length - start)))
            {
                // In the last case two saws half a turn apart cancel their slopes, leaving -1 for
                // the first half and 1 for the second.
                sample = layer.Source switch
                {
                    Source.Sine when layer.Bell.Depth == 0 => Sine(phase),
                    Source.Sine => Sine(phase + bell * Sine(phase * layer.Bell.Rate)),
                    Source.Triangle => 4 * Math.Abs(phase - MathF.Floor(phase + 0.5f)) - 1,
                    Source.Saw => Saw(phase - MathF.Floor(phase), advance),
                    _ => Saw(phase - MathF.Floor(phase), advance) - Saw(phase + 0.5f - MathF.Floor(phase + 0.5f), advance),
                };
                phase += advance;
            }
            // Dropping whole turns keeps the float precise. With a bell they must stay, as phase *
            // Bell.Rate would jump if the rate is not whole.
            if (layer.Bell.Depth == 0) phase -= MathF.Floor(phase);
        }
    }

    private static float Sine(float turns)
    {
        var place = (turns - MathF.Floor(turns)) * 2048;
        var before = (int)place;
        // A tiny negative turn can round up to a full 2048, where the next entry would lie outside
        // the table.
        return before >= 2048 ? 0 : SineTable[before] + (place - before) * (SineTable[before + 1] - SineTable[before]);
    }

    /// <summary>A saw whose jump is rounded off, so that it does not whistle.</summary>
    private static float Saw(float phase, float advance)
    {
        var wave = 2 * phase - 1;
        // Within one sample of the jump a square term bends both ends to 0: at phase 0 the wave is
        // -1 and gains 1.
        if (phase < advance) return wave - Rounding(phase / advance - 1);
        return phase > 1 - advance ? wave + Rounding((phase - 1) / advance + 1) : wave;

        static float Rounding(float distance) => -distance * distance;
    }

    /// <summary>
    /// Filters in place. One filter serves all blocks, so its state carries over while only its
    /// tuning changes; hertz gets the position as a share of the length, from 0 to below 1.
    /// </summary>
    private static void Pass(Span<float> samples, FilterKind kind, float tight, Func<float, float> hertz)
    {
        var filter = new Filter(kind);
        for (var start = 0; start < samples.Length; start += Step)
        {
            filter.Tune(hertz((float)start / samples.Length), tight);
            foreach (ref var sample in samples.Slice(start, Math.Min(Step, samples.Length - start))) sample = filter.Pass(sample);
        }
    }

    /// <summary>Lets the mouth resonate at three places that wander from vowel to vowel.</summary>
    private static void Speak(Span<float> samples, Layer layer)
    {
        Curve[] mouth = [.. Enumerable.Range(0, 3).Select(place => new Curve([.. layer.Vowels.Select(vowel => Places(vowel)[place])]))];
        // Each resonance filters this untouched copy, so the three add up side by side instead of
        // narrowing each other.
        var throat = samples.ToArray();
        samples.Clear();
        foreach (var (place, curve) in mouth.Index())
        {
            var resonance = throat.ToArray();
            Pass(resonance, FilterKind.Band, 5, position => curve.At(position) * layer.Mouth);
            var share = place switch { 0 => 1.4f, 1 => 1, _ => 0.35f };
            for (var i = 0; i < samples.Length; i++) samples[i] += share * resonance[i];
        }

        static float[] Places(char vowel) => vowel switch
        {
            'a' => [750, 1200, 2300],
            'e' => [480, 1750, 2300],
            'i' => [320, 2000, 2500],
            'o' => [450, 850, 2200],
            _ => [320, 680, 2100],
        };
    }

    private static void Shape(Span<float> samples, Layer layer, float fall)
    {
        var attack = Math.Max(1, (int)(layer.Soft * Clip.Rate));
        var release = Math.Max(64, (int)((fall > 0 ? 0.01f : layer.Ring) * Clip.Rate));
        // Over the whole fall the level sinks to about a thousandth, since exp(-6.9) is 0.001. A
        // plucked string skips this, having been given the fall itself.
        var keep = fall > 0 ? MathF.Exp(-6.9f / (fall * Clip.Rate)) : 1;
        var level = 1f;
        for (var start = 0; start < samples.Length; start += Step)
        {
            var loud = LoudAt(start, samples.Length);
            // Loudness glides in a straight line to the next block's value, so no step is heard
            // between blocks.
            var swell = (LoudAt(start + Step, samples.Length) - loud) / Step;
            for (var i = start; i < Math.Min(start + Step, samples.Length); i++)
            {
                var gain = (loud += swell) * level;
                if (i < attack) gain *= Ramp((float)i / attack);
                // The last sample reaches exactly 0, even where longest cut the sound short.
                if (samples.Length - i < release) gain *= Ramp((float)(samples.Length - 1 - i) / release);
                if (layer.Source != Source.Pluck) level *= keep;
                samples[i] = gain * (layer.Drive > 0 ? MathF.Tanh(samples[i] * layer.Drive) : samples[i]);
            }
        }

        float LoudAt(int sample, int length)
        {
            // The quarter turn makes the growl start at full loudness and dip to 1 - Depth half a
            // swing later.
            var growl = 0.5f - 0.5f * Sine(layer.Growl.Rate * sample / Clip.Rate + 0.25f);
            return layer.Loud.At((float)sample / length) * (1 - layer.Growl.Depth * growl);
        }

        static float Ramp(float position) => position * position * (3 - 2 * position);
    }
}
