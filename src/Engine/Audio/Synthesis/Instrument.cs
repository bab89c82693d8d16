/*
 * Turns a note into a clip by sounding each layer as a voice and mixing the voices. Read builds an
 * instrument from a recipe: its head gives the settings, each line below it a layer. Gain uses
 * Play too, on a trial note whose loudness it measures.
 */
using Halvorn.Engine.Audio.Recipes;

namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>Layers that sound together for every note.</summary>
/// <param name="Around">The key around which accompaniments are played.</param>
public sealed record Instrument(string Name, float Around, float Pan, IReadOnlyList<Layer> Layers)
{
    /// <summary>Held instruments need to know how long a note is; struck and plucked ones ring as they like.</summary>
    public bool Holds { get; } = Layers.Any(layer => layer.Fall == 0);

    /// <summary>The factor that makes all instruments equally loud.</summary>
    public float Gain => gain > 0 ? gain : gain = Play(new Curve(Around), 0.4f, new Random(1)).GainTo(Effect.Usual);

    /// <summary>
    /// 0 until Gain is first asked for, then kept. As a field of a record it goes along into copies
    /// made using with.
    /// </summary>
    private float gain;

    public Clip Play(Curve pitch, float seconds, Random random, float longest = 10)
    {
        // The list matters: the voices draw from one random source and are gone through several
        // times below. Without it they would be sounded anew each time, with other numbers.
        var voices = Layers.Select(layer => (layer.Pan, Samples: Voice.Sound(layer, pitch, seconds, longest, random))).ToList();
        // At least one layer is needed, as Max throws on none.
        var length = voices.Max(voice => voice.Samples.Length);
        var mix = new Mix(length, loops: false, sides: voices.Any(voice => voice.Pan != 0) ? 2 : 1);
        foreach (var (pan, samples) in voices) mix.Add(new Clip(samples, samples), 0, 1, pan);
        return mix.ToClip();
    }

    public static Instrument Read(Recipe recipe)
    {
        var (around, pan) = (60f, 0f);
        // The name has already been taken from the head. If a setting comes twice, the last one
        // counts.
        while (!recipe.Head.Ends)
            switch (recipe.Head.Word("setting"))
            {
                case "around": around = recipe.Head.Read("around", Pitch.Read); break;
                case "pan": pan = recipe.Head.Number("pan"); break;
                case var unknown: throw recipe.Head.Wrong($"unknown setting \"{unknown}\"");
            }
        return new(recipe.Name, around, pan, [.. recipe.Lines.Select(ReadLayer)]);
    }

    /// <summary>
    /// Source and pitch come first, without a setting's name; pairs of name and value follow. Names
    /// not known here go to Layer.With, which refuses unknown ones.
    /// </summary>
    private static Layer ReadLayer(Line line)
    {
        var source = line.Read("source", word => Enum.TryParse<Source>(word, true, out var known) ? known : throw new FormatException());
        var layer = new Layer(source) { Pitch = line.Read("pitch", Tuning.Read) };
        while (!line.Ends)
            layer = line.Word("setting") switch
            {
                "loud" => layer with { Loud = line.Read("loud", Curve.Read) },
                "pan" => layer with { Pan = line.Number("pan") },
                var setting => layer.With(setting, line),
            };
        return layer;
    }
}
