using Halvorn.Engine.Audio.Recipes;

namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>One line of an effect: an instrument or a bare wave that plays one or several notes.</summary>
public sealed record Stroke(Instrument Instrument, IReadOnlyList<Curve> Notes)
{
    public float At { get; init; }

    /// <summary>Seconds from note to note.</summary>
    public float Each { get; init; } = 0.1f;

    public int Times { get; init; } = 1;

    /// <summary>How far notes stray from their place, pitch and loudness, from 0 to 1.</summary>
    public float Loose { get; init; }

    /// <summary>In a loop the seconds after which it comes again, more or less; 0 for once.</summary>
    public float Every { get; init; }

    public float Seconds { get; init; } = 0.2f;
    public float Pan { get; init; }
    public Curve Loud { get; init; } = Curve.One;

    /// <summary>Plays into a mix. All strokes are equally loud before their own loudness counts.</summary>
    /// <param name="mood">Semitones by which this take differs from the recipe.</param>
    public void Play(Mix mix, float mood, Random random)
    {
        var evened = 0f;
        if (Every == 0) PlayNotes(At, Pan, 1, mood);
        else
            for (var start = 0f; start < mix.Seconds - Every / 2; start += Every)
                PlayNotes(start + Between(0, 0.8f) * Every, Between(-0.8f, 0.8f), Between(0.4f, 1), Between(-1, 1));

        void PlayNotes(float start, float pan, float gain, float bend)
        {
            for (var i = 0; i < Notes.Count * Times; i++)
            {
                var at = Math.Max(0, start + (i + Between(-1, 1) * Math.Max(Loose, Math.Abs(mood) / 5)) * Each);
                var pitch = Notes[i % Notes.Count].Moved(bend + Between(-4, 4) * Loose);
                var longest = mix.Loops ? mix.Seconds * 2 : Math.Max(0.05f, mix.Seconds - at);
                var clip = Instrument.Play(pitch, Seconds, random, longest).Swelling(Loud);
                if (evened == 0) evened = clip.GainTo(Effect.Usual) * Loud.Points.Max();
                var loud = evened * gain * Between(1 - 0.6f * Loose, 1);
                mix.Add(clip, (int)(at * Clip.Rate), loud, Math.Clamp(pan + Between(-0.6f, 0.6f) * Loose, -1, 1));
            }
        }

        float Between(float least, float most) => float.Lerp(least, most, random.NextSingle());
    }

    public static Stroke Read(Line line, IReadOnlyDictionary<string, Instrument> instruments)
    {
        var source = line.Word("instrument");
        var bare = Enum.TryParse<Source>(source, true, out var wave) ? new Layer(wave) : null;
        var instrument = instruments.GetValueOrDefault(source);
        if (bare is null && instrument is null) throw line.Wrong($"unknown instrument \"{source}\"");

        var notes = line.Read("notes", text => text.Split(',').Select(note => Curve.Read(note, Pitch.Read)).ToList());
        var stroke = new Stroke(instrument!, notes);
        while (!line.Ends)
            switch (line.Word("setting"))
            {
                case "at": stroke = stroke with { At = line.Number("at") }; break;
                case "each": stroke = stroke with { Each = line.Number("each") }; break;
                case "times": stroke = stroke with { Times = (int)line.Number("times") }; break;
                case "loose": stroke = stroke with { Loose = line.Number("loose") }; break;
                case "every": stroke = stroke with { Every = line.Number("every") }; break;
                case "for": stroke = stroke with { Seconds = line.Number("for") }; break;
                case "pan": stroke = stroke with { Pan = line.Number("pan") }; break;
                case "loud": stroke = stroke with { Loud = line.Read("loud", Curve.Read) }; break;
                case var setting when bare is not null: bare = bare.With(setting, line); break;
                case var setting: throw line.Wrong($"\"{setting}\" is settled by the instrument {source}");
            }
        return bare is null ? stroke : stroke with { Instrument = new("", 60, 0, [bare]) };
    }
}
