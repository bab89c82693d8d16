/*
 * Renders all effects, surroundings and music of the sound book and holds each clip to the length,
 * loudness and peak of its kind, and to a clean end. The clips of one kind are rendered in
 * parallel, one kind after the other. Check only notes what is wrong, and the assertion at the end
 * shows all faults of a run at once.
 */
using System.Collections.Concurrent;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Audio.Synthesis;

namespace Halvorn.Tests.Engine.Audio;

public sealed class SoundBookTests
{
    private static readonly Dictionary<string, Bounds> Kinds = new()
    {
        ["effect"] = new(Seconds: (0.05f, 1.2f), Loudness: (-21.6f, -18.5f), Peak: 0.7f),
        ["ticking"] = new(Seconds: (1, 1), Loudness: (-40, -25), Peak: 0.5f),
        ["surroundings"] = new(Seconds: (28, 28), Loudness: (-35.5f, -32.5f), Peak: 0.25f),
        ["music"] = new(Seconds: (60, 78), Loudness: (-28.3f, -27.7f), Peak: 0.4f),
    };

    [Fact]
    public void Every_sound_can_be_made_and_is_as_loud_as_others_of_its_kind()
    {
        var book = new SoundBook("sounds");
        // Check runs on several threads, which an ordinary list would not bear.
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(book.Effects.Values, effect => Check(effect.Name, effect.Render(), effect.Loop > 0 ? "ticking" : "effect"));
        Parallel.ForEach(book.Surroundings.Values, effect => Check(effect.Name, effect.Render(), "surroundings"));
        Parallel.ForEach(book.Music.Values, piece => Check(piece.Name, piece.Render(), "music"));
        Assert.Empty(faults);

        void Check(string name, Clip clip, string kind)
        {
            var bounds = Kinds[kind];
            // The lowest sample counts as well: a wave between -0.6 and 0.4 has a peak of 0.6.
            var (loudness, peak) = (Loudness.Of(clip), MathF.Max(clip.Left.Max(), -clip.Left.Min()));
            var steepest = clip.Left.Take(Clip.Rate).Zip(clip.Left.Skip(1), (sample, next) => MathF.Abs(next - sample)).Max();
            // A loop jumps from its last sample to its first, any other sound from and to silence.
            var seam = clip.Loops ? MathF.Abs(clip.Left[0] - clip.Left[^1]) : MathF.Max(MathF.Abs(clip.Left[0]), MathF.Abs(clip.Left[^1]));

            if (clip.Seconds < bounds.Seconds.Least || clip.Seconds > bounds.Seconds.Most) faults.Add($"{name}: {clip.Seconds:0.00} s long");
            // Put as a negation so that NaN, which fails every comparison, is a fault too.
            if (!(loudness >= bounds.Loudness.Least && loudness <= bounds.Loudness.Most)) faults.Add($"{name}: {loudness:0.0} dB loud");
            if (!(peak <= bounds.Peak)) faults.Add($"{name}: a peak of {peak:0.00}");
            if (seam > steepest * (clip.Loops ? 1 : 0.05f)) faults.Add($"{name}: a step of {seam:0.000} at its end");
        }
    }

    private sealed record Bounds((float Least, float Most) Seconds, (float Least, float Most) Loudness, float Peak);
}
