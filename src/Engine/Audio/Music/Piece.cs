/*
 * Reads a piece of music from a recipe and renders it as a looping clip. Read takes the settings
 * of the head first, then the lines, which fill Sections, Order and Parts. Lines build on earlier
 * ones: a section's chords come before its melodies, and melodies and the order before the parts.
 * Render lets Perform mix the events that Play yields, then gives the mix its room and loudness.
 */
using Halvorn.Engine.Audio.Recipes;
using Halvorn.Engine.Audio.Synthesis;

namespace Halvorn.Engine.Audio.Music;

/// <summary>A piece of music that starts again where it ends.</summary>
public sealed record Piece(string Name, float Tempo, int Beats, Scale Scale, float Swing, float Room, float Level)
{
    /// <summary>How far music lies below effects, in decibels.</summary>
    private const float Below = 8;

    public Dictionary<string, Section> Sections { get; } = [];
    public IReadOnlyList<string> Order { get; private set; } = [];
    public List<Part> Parts { get; } = [];

    /// <summary>
    /// What makes two notes sound alike: Perform groups by it, so a tone that comes back is
    /// computed once and mixed in again.
    /// </summary>
    private readonly record struct Tone(Instrument Instrument, int Key, float Seconds);

    private readonly record struct Event(Tone Tone, float At, float Gain);

    public Clip Render() => new Finish(Effect.Usual - Below + Level, Room, 1.4f).Apply(Perform());

    /// <summary>What the players play, before it gets its room and loudness.</summary>
    public Clip Perform()
    {
        var mix = new Mix((int)(Order.Sum(name => Sections[name].Beats) * 60 / Tempo * Clip.Rate), loops: true);
        // One tone after another: all of them together would take as much memory as the rest of the game.
        foreach (var events in Play().GroupBy(played => played.Tone))
        {
            var tone = events.Key;
            var sound = tone.Instrument.Play(new Curve(tone.Key), tone.Seconds, new Random(tone.Key));
            foreach (var played in events) mix.Add(sound, (int)(played.At * Clip.Rate), played.Gain, tone.Instrument.Pan);
        }
        return mix.ToClip();
    }

    private IEnumerable<Event> Play()
    {
        // One seeded sequence serves all parts, so its numbers are the same each time; a note more
        // or less shifts them for the notes after it.
        var random = new Random(Order.Count);
        foreach (var part in Parts)
        {
            var start = 0;
            foreach (var (name, way) in Order.Zip(part.Ways))
            {
                foreach (var note in part.Notes(Sections[name], Scale, Beats, way))
                {
                    // Rounding to milliseconds lets nearly equal lengths share one tone; one beat
                    // at tempo 120 gives 0.47. With 0, a key needs only one tone, however long its
                    // notes are.
                    var seconds = part.Instrument.Holds ? MathF.Round(note.Beats * 0.94f * 60 / Tempo, 3) : 0;
                    // Swing counts in beats, so it comes before the change to seconds; Late and
                    // the random delay, below 8 milliseconds, are seconds already.
                    var at = Swung(start + note.At) * 60 / Tempo + note.Late + random.NextSingle() * 0.008f;
                    var gain = part.Loud * part.Instrument.Gain * note.Loud * Accent(note.At) * (0.92f + 0.16f * random.NextSingle());
                    yield return new(new(part.Instrument, note.Key, seconds), at, gain);
                }
                // Counts on through sections where the part rests, or it would come in too early
                // afterwards.
                start += Sections[name].Beats;
            }
        }
    }

    /// <summary>Moves the middle of each beat back.</summary>
    private float Swung(float beat)
    {
        // A swing of 0.2 puts the middle at 0.6: beat 3.5 becomes 3.6, 3.25 becomes 3.3 and 3.75
        // becomes 3.8. Whole beats stay.
        var (whole, part) = (MathF.Floor(beat), beat - MathF.Floor(beat));
        var middle = 0.5f + Swing / 2;
        return whole + (part < 0.5f ? part * 2 * middle : middle + (part - 0.5f) * 2 * (1 - middle));
    }

    /// <summary>
    /// In bars of four, beat 4 gets 1, beat 1 gets 0.9 and beat 1.5 gets 0.8.
    /// </summary>
    private float Accent(float beat) => beat % Beats < 0.01f ? 1 : beat % 1 < 0.01f ? 0.9f : 0.8f;

    public static Piece Read(Recipe recipe, IReadOnlyDictionary<string, Instrument> instruments)
    {
        var piece = new Piece(recipe.Name, 100, 4, new(60, []), 0, 0.2f, 0);
        while (!recipe.Head.Ends)
            piece = recipe.Head.Word("setting") switch
            {
                "tempo" => piece with { Tempo = recipe.Head.Number("tempo") },
                "beats" => piece with { Beats = (int)recipe.Head.Number("beats") },
                "key" => piece with { Scale = Scale.Read(recipe.Head) },
                "swing" => piece with { Swing = recipe.Head.Number("swing") },
                "room" => piece with { Room = recipe.Head.Number("room") },
                "level" => piece with { Level = recipe.Head.Number("level") },
                var unknown => throw recipe.Head.Wrong($"unknown setting \"{unknown}\""),
            };
        // Waits for the end of the head, because sections are split into bars by the final Beats.
        foreach (var line in recipe.Lines) piece.ReadLine(line, instruments);
        return piece;
    }

    private void ReadLine(Line line, IReadOnlyDictionary<string, Instrument> instruments)
    {
        var first = line.Word("instrument");
        if (first == "order") Order = line.Rest.Split(' ');
        else if (first.Length == 1) ReadSection(first, line);
        else
        {
            var instrument = instruments.GetValueOrDefault(first) ?? throw line.Wrong($"unknown instrument \"{first}\"");
            var loud = line.Number("loudness");
            if (line.Rest.Split(':', StringSplitOptions.TrimEntries) is not ["", var notes, var ways])
                throw line.Wrong("expected \"instrument loudness : notes : sections\"");
            // Only melodies read so far count; any other text has to consist of pattern signs.
            var sings = Sections.Values.Any(section => section.Lines.ContainsKey(notes));
            if (!sings && notes.Any(sign => !" |._xortf>*1234".Contains(sign)))
                throw line.Wrong($"\"{notes}\" is neither a melody of this piece nor a pattern");
            Parts.Add(new(instrument, loud, notes, sings, ways.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
            // One way for each entry of Order, repeats included: "A A B" needs three.
            if (Parts[^1].Ways.Count != Order.Count)
                throw line.Wrong($"{Order.Count} sections, but {Parts[^1].Ways.Count} ways to play them");
        }
    }

    private void ReadSection(string name, Line line)
    {
        var kind = line.Word("chords or melody");
        var text = line.Rest;
        try
        {
            var words = Bars.Read(text, Beats);
            // Chords set the section's length and replace a section of the same name, melodies
            // included; a melody needs its section to exist.
            if (kind == "chords")
                Sections[name] = new(Bars.Count(text) * Beats, [.. words.Select(word => new Harmony(word.At, word.Beats, Chord.Read(word.Word)))]);
            else Sections[name].Lines[kind] = [.. words.Select(word => new Note(Scale.KeyOf(word.Word), word.At, word.Beats))];
        }
        catch (FormatException wrong) { throw line.Wrong(wrong.Message); }
        if (Bars.Count(text) * Beats != Sections[name].Beats)
            throw line.Wrong($"{Bars.Count(text)} bars, but the chords have {Sections[name].Beats / Beats}");
    }
}
